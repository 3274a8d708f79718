/*
 * Runs a weekly series of boss battles that are fought strictly in order. The only progress is a
 * counter of cleared chapters, so a challenge takes the chapter after it, and the callback of a
 * won battle keeps the record, raises the counter and hands back the reward. The records of a
 * cleared chapter can be listed, and the first such request for an instance on a server also adds
 * battles of others.
 */
import { enemiesOf } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { did } from '../players/deeds';
import { sendFight, unlessFighting } from '../players/fights';
import { partyOf } from '../players/parties';
import { everybody, findPlayer, personOf, powerOf } from '../players/people';
import { Records } from '../players/Records';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { weekly } from '../time/periods';

const ended = 2;
const noTeam = 3;
const stillFighting = 4;
const notCleared = 5;

const rows = [...rowsOf('mydb_GuoGuanZhanJiang_tbl').values()];
/**
 * The highest round number serves as the length of the rotation, so the table has to number its
 * rounds from 1 without gaps. With 4 rounds, week 7 has round 1 + 3 = 4 and week 8 has round 1
 * again.
 */
const rounds = Math.max(...rows.map((row) => Number(row.轮数)));

/** The chapters that are cleared this week. */
const progress = new PeriodState(weekly, () => ({ cleared: 0 }));

/** As the client numbers the kinds of battles that are kept; with the instance of the chapter. */
const battles = new Records<number>(20, 200);

/** Each week has its round. */
const roundNow = () => 1 + (weekly.number % rounds);

/**
 * Undefined for a chapter past the last one; challenge takes that as the end of the round.
 */
const rowOf = (round: number, chapter: number) =>
  rows.find((row) => Number(row.轮数) === round && Number(row.关数) === chapter);

function sendState(player: Player): void {
  player.send('9.36', 'stSyncGuoguanzhanjiangData', {
    info: { itemid: roundNow(), itemcount: progress.of(player).cleared },
    secVal: weekly.ends - seconds(),
  });
}

function challenge(player: Player): void {
  const state = progress.of(player);
  const row = rowOf(roundNow(), state.cleared + 1) ?? refuse(ended);
  const left = partyOf(player);
  if (left.fighters.length === 0) refuse(noTeam);
  const instance = Number(row.引用副本id);
  const record = makeRecord({ instance, left, right: enemiesOf(instance), seed: seconds() });
  // The battle is already worked out in the record here. Progress changes only in the callback,
  // whose return value is the goods to give: an empty string for a defeat, the chapter's reward
  // for a win.
  sendFight(player, record, (won) => {
    if (!won) return '';
    battles.keep(player.server, record, instance);
    state.cleared++;
    did(player, 'bookStages');
    sendState(player);
    return row.关卡奖励;
  });
}

/** The chapters to which residents have come before. */
const visited = new ServerState(() => new Set<number>());

/** Some of those who are just strong enough have cleared every chapter. */
function visit(server: Sandbox, instance: number, needed: number): void {
  if (visited.of(server).has(instance)) return;
  // Marked before the battles are made, so each instance is visited once per server, even if
  // nobody is strong enough or nobody wins.
  visited.of(server).add(instance);
  const strong = everybody(server).filter((one) => powerOf(one) >= needed);
  // The weakest three of those who qualify fight. If 1000 is needed, powers of 900, 1000, 1200,
  // 1500 and 2000 leave 1000, 1200 and 1500. Defeats are dropped, so fewer than three records may
  // come of it.
  for (const one of strong.sort((a, b) => powerOf(a) - powerOf(b)).slice(0, 3)) {
    const record = makeRecord({ instance, left: partyOf(one), right: enemiesOf(instance) });
    if (record.win) battles.keep(server, record, instance);
  }
}

function sendRecords(player: Player, request: netData.stGuoguanzhanjiangRecord): void {
  const { roundVal, indexVal } = request;
  const row = rowOf(roundVal, indexVal);
  if (!row || indexVal > progress.of(player).cleared) refuse(notCleared);
  const instance = Number(row.引用副本id);
  // Has to run before the records are read, or the first request would miss the battles it adds.
  visit(player.server, instance, Number(row.副本推荐战力));
  const found = battles.of(player.server).filter(({ note }) => note === instance);
  // A record whose fighter is no longer found yields an empty array, which flatMap drops from the
  // list.
  const logs = found.flatMap(({ time, battles: [battle] }) => {
    const fighter = findPlayer(player.server, battle!.record.leftonlyid);
    if (!fighter) return [];
    const { name, level, head, border } = personOf(fighter);
    return {
      lev: level,
      headId: head,
      headFrameId: border,
      szName: name,
      dwTime: time,
      scoreVal: battle!.record.leftfightscore,
      fightId: battle!.id,
      rounds: battle!.record.rounds.length,
    };
  });
  // The quickest victories come first.
  logs.sort((a, b) => a.rounds - b.rounds);
  player.send('9.38', 'stGuoguanzhanjiangRecord', { roundVal, indexVal, logs });
}

/** The challenge book: a round of bosses each week. */
export default new Feature()
  .onReady(sendState)
  .onNext(weekly, ({ online }) => online.forEach(sendState))
  .on('9.37', null, unlessFighting(challenge, stillFighting), '9.36')
  .on('9.38', 'stGuoguanzhanjiangRecord', sendRecords, '9.36');
