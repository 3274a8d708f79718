/*
 * Tells the client about its own role: appearance, abilities, level and currencies. When the role
 * is ready, the messages go out in a fixed order; later they are repeated by listeners that are
 * registered as the module loads. A change of clan sends the look again, a calendar event the
 * values, and a rise in level gives its rewards and then sends the ability. The messages are built
 * from the players' state at the moment of sending, and nothing is stored here.
 */
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { calendarListeners } from '../events/tellEvents';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { clanListeners, clans } from '../players/clans';
import { deedListeners } from '../players/deeds';
import { barracks } from '../players/heroes';
import { scoreOf } from '../players/lineUps';
import { give } from '../players/rewards';
import { roleOf } from '../players/roles';
import { roleValues } from '../players/roleValues';
import { renames, settings } from '../players/settings';
import { exp, expToRise, gold, ingots, level, vipOf, wealthOf } from '../players/wealth';
import { worldLevel } from '../players/worldLevel';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { openedAt } from '../time/opening';

/**
 * The look and the ability carry the same id, so a change here has to reach both.
 */
const tmpId = 1;
const day = 86_400;

/** Life, attack, defence and the others by their ids, behind a filler. */
const attributes = [0, 5200, 640, 320, 0, 0, 0, 0, 180, ...Array<number>(32).fill(0)];

/**
 * Life is taken from `attributes`, as in `sendValues`, so the messages agree. A player without a
 * clan gets the id 0 and an empty name.
 */
function look(player: Player): Draft<netData.stCretFeature> {
  const { headId: HeadId, bodyId: BodyId } = settings.of(player);
  return {
    ClanID: clans.of(player)?.id ?? 0,
    szClanName: clans.of(player)?.name ?? '',
    HeadId,
    BodyId,
    btCretType: 1,
    dwOnlyID: roleOf(player).dwUserOnlyId,
    sex: roleOf(player).sex,
    job: 1,
    resfeature: [100000, 0, 0, 0, 0],
    VIPLevel: vipOf(player),
    level: wealthOf(player, level),
    nowhp: attributes[1],
    maxhp: attributes[1],
    isPlayer: true,
  };
}

/** The level and the currencies that the client gets with the role. */
function wealth(player: Player): Draft<netData.stCretCharBase> {
  const value = (type: number) => wealthOf(player, type);
  return {
    dwLevel: value(level),
    i64NowExp: value(exp),
    i64MaxExp: expToRise(player),
    dwGold: value(gold),
    dwZhuGold: value(ingots),
    dwFship: value(9),
    EPVal: value(10),
    jjpoints: value(11),
    partnerspirit: value(13),
    experience: value(15),
    shengwang: value(20),
    yhgold: value(22),
    takeawayVal: value(23),
    xzpoints: value(30),
    dwrplayval: value(32),
    zppoints: value(33),
  };
}

function sendAbility(player: Player): void {
  player.send('2.10', 'stCertAbility', {
    tmpid: tmpId,
    Ability: { valuedetail: attributes },
    FightScore: scoreOf(player, CardFormatType.HUNT),
  });
}

function sendLook(player: Player): void {
  player.send('2.15', 'stCretChangeFeature', { dwTmpId: tmpId, feature: look(player) });
}

// Registered once for the module, not per player; the listener is handed the player concerned.
clanListeners.push(sendLook);

const levels = rowsOf('mydb_exp_tbl');

/** The client tells of the level together with what it brings. */
deedListeners.push((player, deed, risen) => {
  if (deed !== 'level') return;
  const reached = wealthOf(player, level);
  // A rise may span several levels, and each has its own reward: whoever rises by 2 and reaches 10
  // gets those of 9 and 10.
  for (let one = reached - risen + 1; one <= reached; one++) {
    give(player, levels.get(one)!.升级奖励);
  }
  // Sent after the rewards, with the fighting score worked out anew.
  sendAbility(player);
});

function sendValues(player: Player): void {
  // What `roleValues` brings is spread last, so a field of the same name replaces the one set
  // here, and among those functions the later one wins. The creation time is told as one day
  // before the moment of sending.
  player.send('2.12', 'stCretCharBase', {
    ...wealth(player),
    nNowHp: attributes[1],
    dwSvrTime: seconds(),
    platform: 's',
    zoneid: 1,
    onlyid: roleOf(player).dwUserOnlyId,
    finalherobagsize: barracks.of(player).places,
    buyherobagcount: barracks.of(player).purchases,
    worldlev: worldLevel(player.server),
    rolecreatetime: seconds() - day,
    changenametime: renames.of(player).count,
    ...Object.assign({}, ...roleValues.map((valuesOf) => valuesOf(player))),
  });
}

// An event can change what the player may do.
calendarListeners.push(sendValues);

/** What the client must know of its own role. */
export default new Feature().onReady((player) => {
  player.send('2.13', 'stServerBaseInfo', { svropendate: openedAt(player.server), platid: 1 });
  sendValues(player);
  sendAbility(player);
  sendLook(player);
  player.send('2.3', 'stVipLevelYB', { dwVipLevel: vipOf(player) });
}, 'role');
