import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { briefingOf, findBattle, hallBattles, type KeptBattle } from '../players/Records';
import { hearersOf, tell } from '../players/talk';
import { changeValue, wealthOf } from '../players/wealth';
import { Refusal, refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { constantOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

type Request = netData.pbFightRecordOperate;

/** What can be done with kept battles, beside sharing and collecting them. */
const [list, watch, like, uncollect] = [0, 1, 2, 5];

const unknown = 1;
const otherFault = 2;
const noLikes = 3;
const full = 5;
const collectedAlready = 6;
const notCollected = 7;
const likedAlready = 8;

/** The list of what most have watched and liked, and that of what the player has collected. */
const hot = -1;
const collection = -2;
const longest = 50;

const mostCollected = constantOf(295);
const likesADay = constantOf(296);

/** How many likes were used today is a value of the player. */
const likesUsed = 29;

const videoShare = 1;

const collected = new PlayerState(() => new Set<KeptBattle>());
const liked = new PeriodState(daily, () => new Set<number>());

function sendList(player: Player, fightresulttype: number): void {
  const isHot = fightresulttype === hot;
  const battles = hallBattles(player.server, isHot ? undefined : fightresulttype);
  if (isHot) battles.sort((a, b) => b.replays + b.likes - (a.replays + a.likes));
  const infos = battles.slice(0, longest).map(briefingOf);
  player.send('2.71', 'pbGetFightBriefingCache', { fightresulttype, infos });
}

function sendCollection(player: Player): void {
  const infos = [...collected.of(player)].map(briefingOf);
  player.send('2.71', 'pbGetFightBriefingCache', { fightresulttype: collection, infos });
}

function sendLikes(player: Player): void {
  const today = liked.of(player);
  player.send('2.74', 'pbSyncRecordThumbUpLog', { recordindexs: [...today] });
  changeValue(player, likesUsed, today.size - wealthOf(player, likesUsed));
}

function replay(player: Player, battle: KeptBattle): void {
  const { id: recordindex, record: fightrecord } = battle;
  battle.replays++;
  player.send('2.72', 'pbFightRecordReplay', { recordindex, fightrecord });
}

function praise(player: Player, battle: KeptBattle): void {
  const today = liked.of(player);
  if (today.has(battle.id)) refuse(likedAlready);
  if (today.size >= likesADay) refuse(noLikes);
  today.add(battle.id);
  battle.likes++;
}

/** Who fought stands in the battle, whatever the client says. */
function share(player: Player, battle: KeptBattle, { chattype }: Request): void {
  const listeners = hearersOf(player, chattype) ?? refuse(otherFault);
  battle.shares++;
  const { attackername, targetname } = battle.record;
  tell(listeners, player, {
    btChatType: chattype,
    szChatMsg: `录像馆${attackername}vs${targetname}`,
    chatspecialtype: videoShare,
    i64parm1: battle.id,
    i32parm1: battle.kind,
  });
}

function collect(player: Player, battle: KeptBattle): void {
  const own = collected.of(player);
  if (own.has(battle)) refuse(collectedAlready);
  if (own.size >= mostCollected) refuse(full);
  own.add(battle);
}

/** By what is to be done, from 1 on. */
const deeds: readonly ((player: Player, battle: KeptBattle, request: Request) => void)[] = [
  replay,
  praise,
  share,
  collect,
];

/** What somebody has collected stays for all, also when the feature has forgotten it. */
function find(server: Sandbox, id: netData.Id): KeptBattle | undefined {
  const known = server.players.flatMap((player) => [...collected.of(player)]);
  return findBattle(server, id) ?? known.find((battle) => battle.id === Number(id));
}

function operate(player: Player, request: Request): void {
  const { opttype, fightresulttype, recordindex } = request;
  const answer = (errcode: number) => {
    const about = { opttype, fightresulttype, recordindex, errcode };
    player.send('2.73', 'pbFightRecordOptRet', about);
  };
  try {
    if (opttype === uncollect) forget(player, Number(recordindex));
    else {
      const deed = deeds[opttype - watch] ?? refuse(otherFault);
      deed(player, find(player.server, recordindex) ?? refuse(unknown), request);
    }
    // The battle itself is the answer to whoever watches it.
    if (opttype !== watch) answer(0);
    if (opttype === like) sendLikes(player);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    answer(error.code);
  }
}

/** Also a battle that nobody else can watch any more. */
function forget(player: Player, id: number): void {
  const own = collected.of(player);
  const battle = [...own].find((one) => one.id === id) ?? refuse(notCollected);
  own.delete(battle);
}

/** The hall of kept battles: to be watched, liked, shared and collected. */
export default new Feature()
  .onReady((player) => {
    sendCollection(player);
    sendLikes(player);
  })
  .onNext(daily, (server) => server.online.forEach(sendLikes))
  .on('2.70', 'pbFightRecordOperate', (player, request) => {
    if (request.opttype !== list) operate(player, request);
    else if (request.fightresulttype === collection) sendCollection(player);
    else sendList(player, request.fightresulttype);
  });
