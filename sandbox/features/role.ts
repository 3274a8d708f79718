import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { roleOf } from './login';

const tmpId = 1;
const day = 86_400;
const clan = { ClanID: 7, szClanName: '望川客' };

/** Value types of the role, as the messages number them. */
export const exp = 1;
export const gold = 3;
export const ingots = 5;
export const level = 6;

/** Life, attack, defence and the others by their ids, behind a filler. */
const attributes = [0, 5200, 640, 320, 0, 0, 0, 0, 180, ...Array<number>(32).fill(0)];

interface RoleState {
  values: { [type: number]: number | undefined };
  vip: number;
}

const states = new PlayerState<RoleState>((player) => ({
  values: { [exp]: 40, [gold]: 128_000, [ingots]: 888, [level]: roleOf(player).nLevel },
  vip: 1,
}));

function seconds(): number {
  return Math.floor(Date.now() / 1000);
}

function look(player: Player): Draft<netData.stCretFeature> {
  const { values, vip } = states.of(player);
  return {
    ...clan,
    btCretType: 1,
    dwOnlyID: roleOf(player).dwUserOnlyId,
    sex: roleOf(player).sex,
    job: 1,
    resfeature: [100000, 0, 0, 0, 0],
    VIPLevel: vip,
    level: values[level],
    nowhp: attributes[1],
    maxhp: attributes[1],
    isPlayer: true,
  };
}

/** Changes one of the role's values and tells the client. */
export function changeValue(player: Player, type: number, changed: number): void {
  const { values } = states.of(player);
  const finalValue = (values[type] ?? 0) + changed;
  values[type] = finalValue;
  player.send('2.2', 'stCretValueChange', { type, changed, finalValue });
}

export function changeVip(player: Player, dwVipLevel: number): void {
  states.of(player).vip = dwVipLevel;
  player.send('2.3', 'stVipLevelYB', { dwVipLevel });
}

/** What the client must know of its own role. */
export default new Feature().onReady((player) => {
  const { values, vip } = states.of(player);
  player.send('2.13', 'stServerBaseInfo', { svropendate: seconds() - 2 * day, platid: 1 });
  player.send('2.12', 'stCretCharBase', {
    dwLevel: values[level],
    i64NowExp: values[exp],
    i64MaxExp: 2130,
    nNowHp: attributes[1],
    dwGold: values[gold],
    dwZhuGold: values[ingots],
    dwSvrTime: seconds(),
    platform: 's',
    zoneid: 1,
    onlyid: roleOf(player).dwUserOnlyId,
    finalherobagsize: 60,
    worldlev: 20,
    rolecreatetime: seconds() - day,
  });
  player.send('2.10', 'stCertAbility', {
    tmpid: tmpId,
    Ability: { valuedetail: attributes },
    FightScore: 38_600,
  });
  player.send('2.15', 'stCretChangeFeature', { dwTmpId: tmpId, feature: look(player) });
  player.send('2.3', 'stVipLevelYB', { dwVipLevel: vip });
});
