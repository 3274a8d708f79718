/*
 * Answers the "16.24" requests about a tower that is climbed floor by floor, and sends its state
 * and the player's own battles once a player is ready. The querytype of a request is an index into
 * a list of functions; where one of them can refuse, a wrapper turns the refusal into a code for
 * the client. Lasting progress lies in climbs, while days counts what was used today, for fights
 * and sweeps alike. A challenge computes its whole battle at once, but progress and prizes come
 * only in the callback that is handed to sendFight.
 */
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import { enemiesOf } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { climbs, floors, lastFloor, topFloorOf } from '../players/climbs';
import { reached } from '../players/deeds';
import { sendFight, tellEnd, unlessFighting } from '../players/fights';
import { hasOpened } from '../players/openings';
import { partyOf } from '../players/parties';
import { personOf, rankedBy } from '../players/people';
import { privilegeOf } from '../players/privileges';
import { give, goodsOf, inIngots, pay } from '../players/rewards';
import { giveSpoils } from '../players/spoils';
import { bestsOf, keepTowerBattle, noteRecord } from '../players/towerBattles';
import type { Draft } from '../protocol/Draft';
import { refuse, telling } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/**
 * Codes that tell the client why a challenge was refused; 0 is success. Each group below is a
 * scale of its own: 3 is the top of the tower here, too few ingots for a purchase and no attempt
 * left for a sweep.
 */
const fight = { locked: 1, notYet: 2, top: 3, stillFighting: 4, noAttempt: 5, noTeam: 6 };
const purchase = { none: 2, tooPoor: 3 };
const sweep = { notCleared: 1, noAttempt: 3 };
const target = { unknown: 1, notReached: 2, taken: 3 };

const longest = 50;

const targets = rowsOf('mydb_shilianzhitamubiao_tbl');

/** The attempts of a day. */
const days = new PeriodState(daily, () => ({ done: 0, bought: 0, swept: 0 }));

const isOpen = (player: Player) => hasOpened(player, FunID.PRACTICE_TOWER);

/**
 * Spends one attempt of today, or refuses with the code of the caller, as fights and sweeps number
 * this refusal differently. Bought attempts raise the limit and leave done alone: with two bought,
 * the refusals begin at constantOf(35) + 2.
 */
function useAttempt(player: Player, refusal: number): void {
  const day = days.of(player);
  if (day.done >= constantOf(35) + day.bought) refuse(refusal);
  day.done++;
}

// ---- the state

function sendState(player: Player): void {
  const { done, bought, swept } = days.of(player);
  const { top, taken } = climbs.of(player);
  // Whoever has cleared no floor is dropped before the list is cut, so the places go to real
  // climbers only.
  const climbers = rankedBy(player.server, topFloorOf).filter((one) => topFloorOf(one) > 0);
  player.send('16.25', 'pbTowerUI', {
    rankinfo: { infos: climbers.slice(0, longest).map(climberOf) },
    donetime: done,
    buyedtime: bought,
    wipetime: swept,
    topfloor: top,
    targetindex: taken,
  });
}

function climberOf(player: Player): Draft<netData.pbTowerRankSingle> {
  const { id, name, sex, head, body, border } = personOf(player);
  const { top, rounds, time } = climbs.of(player);
  return {
    name,
    icon: sex,
    headId: head,
    bodyId: body,
    headframe: border,
    onlyid: id,
    record: top,
    round: rounds,
    triggertime: time,
  };
}

function sendOwnBattles(player: Player): void {
  const infos = [...climbs.of(player).battles].map(([floor, one]) => ({ floor, ...one }));
  player.send('16.31', 'pbTowerRecordSelf', { infos });
}

// ---- fights

function challenge(player: Player, floor: number): void {
  const { top } = climbs.of(player);
  const row = floors.get(floor);
  if (!row || floor > lastFloor) refuse(fight.top);
  if (!isOpen(player)) refuse(fight.locked);
  // With a top of 7, floors 1 to 8 pass this check and floor 9 does not: cleared floors can be
  // fought again, but none can be skipped.
  if (floor > top + 1) refuse(fight.notYet);
  const party = partyOf(player);
  if (party.fighters.length === 0) refuse(fight.noTeam);
  // This comes after the other checks because it already spends: a refusal above costs nothing,
  // while a lost battle costs its attempt.
  useAttempt(player, fight.noAttempt);
  const instance = Number(row.副本编号);
  const sides = { left: party, right: enemiesOf(instance) };
  const record = makeRecord({ instance, ...sides, seed: seconds() });
  // Has to be settled before clear raises the top; read later, a first victory would look like a
  // repeated one.
  const isfirst = floor > top;
  const prize = isfirst ? row.首通奖励 : row.通关奖励;
  player.result('16.27', 0);
  sendFight(player, record, (win) => {
    // The victory is entered before the result is put together, so that topfloor below already
    // includes it. A defeat keeps no battle and reports 0 as its number.
    const fightid = win ? clear(player, floor, record) : 0;
    const prizes = win ? prize : '';
    const spoils = giveSpoils(player, prizes);
    const result = {
      donetime: days.of(player).done,
      topfloor: topFloorOf(player),
      prizeitems: goodsOf(prizes),
      isfirst,
      iswin: win,
      fightid,
      rounds: record.rounds.length,
    };
    // The callback only sends: the figures were fixed above and do not depend on when it runs.
    tellEnd(player, () => {
      player.send('7.13', 'pbQueryFightResultRet', { win, insid: instance, ...spoils });
      player.send('16.30', 'pbTowerFightResult', result);
    });
    sendOwnBattles(player);
    return null;
  });
}

/** Keeps the battle; answers its number. */
function clear(player: Player, floor: number, record: netData.pbFightResult): number {
  const climb = climbs.of(player);
  const fightid = keepTowerBattle(player.server, record);
  const rounds = record.rounds.length;
  const best = climb.battles.get(floor);
  // Only fewer rounds replace the battle kept for a floor: after a best of 6, another 6 changes
  // nothing and 5 takes its place.
  if (!best || rounds < best.rounds) climb.battles.set(floor, { fightid, rounds });
  // Rounds and time in the ranking are those of the first victory on the top floor. A faster one
  // on the same floor later changes battles, but not these.
  if (floor > climb.top) Object.assign(climb, { top: floor, rounds, time: seconds() });
  reached(player, 'towerFloor', floor);
  noteRecord(player, floor, fightid, rounds);
  return fightid;
}

// ---- the records of the floors

function sendRecords(player: Player, floor: number): void {
  if (!floors.has(floor)) return;
  // The place in the list of bests serves as rectype, so their order has a meaning for the client.
  // What a best holds besides its player is passed on as it is.
  const infos = bestsOf(player.server, floor).map(({ player: who, ...best }, rectype) => {
    const { name, sex, head, body } = personOf(who);
    return { floor, rectype, name, icon: sex, nheadId: head, nbodyId: body, ...best };
  });
  player.send('16.32', 'pbTowerSpecialRecords', { infos });
}

// ---- attempts, sweeps and targets

function buyAttempt(player: Player): void {
  const day = days.of(player);
  const allowed = constantOf(36) + privilegeOf(player, PrivilegeType.PRACTICE_BUYTIME);
  if (day.bought >= allowed) refuse(purchase.none);
  // The price rises with each purchase of the day up to a ceiling: the first costs constantOf(97),
  // the third constantOf(97) + 2 * constantOf(98), and none more than constantOf(99).
  const price = Math.min(constantOf(97) + day.bought * constantOf(98), constantOf(99));
  // Paying can refuse, so it stands before the count; otherwise a player without enough ingots
  // would still gain an attempt.
  pay(player, inIngots(price), purchase.tooPoor);
  day.bought++;
  player.result('16.33', 0, { parm1: day.bought });
}

function sweepFloor(player: Player, floor: number): void {
  // Also turns away everybody who has cleared nothing, since a top of 0 leaves no floor in the
  // range. The look-up of the prize below relies on this check.
  if (floor < 1 || floor > topFloorOf(player)) refuse(sweep.notCleared);
  useAttempt(player, sweep.noAttempt);
  const day = days.of(player);
  day.swept++;
  const prize = floors.get(floor)!.扫荡奖励;
  give(player, prize);
  const answer = { prizeitems: goodsOf(prize), daywipetime: day.done };
  player.send('16.34', 'pBTowerWipeRet', answer);
}

function takeTarget(player: Player, index: number): void {
  const climb = climbs.of(player);
  const row = targets.get(index) ?? refuse(target.unknown);
  if (index <= climb.taken) refuse(target.taken);
  // Targets are taken strictly in turn. With 2 taken, 2 is refused as taken and 4 as not reached,
  // however high the climb; 3 passes once the top has come to its 目标参数.
  if (index !== climb.taken + 1 || climb.top < Number(row.目标参数)) refuse(target.notReached);
  climb.taken = index;
  give(player, row.奖励);
  const answer = { prizeitems: goodsOf(row.奖励), theindex: index };
  player.send('16.35', 'pbTowerQueryTargetRet', answer);
}

type Answer = (player: Player, number: number) => void;

/**
 * Makes a teller of refusals for requests whose failure is a bare result under the given code; the
 * others send their own message with a thecode.
 */
const results = (code: string) => (player: Player, result: number) => player.result(code, result);

/** By what "16.24" asks for. */
const answers: readonly Answer[] = [
  sendState,
  telling(unlessFighting(challenge, fight.stillFighting), results('16.27')),
  sendRecords,
  telling(buyAttempt, results('16.33')),
  telling(sweepFloor, (player, thecode) => player.send('16.34', 'pBTowerWipeRet', { thecode })),
  telling(takeTarget, (player, thecode) =>
    player.send('16.35', 'pbTowerQueryTargetRet', { thecode }),
  ),
];

/** The tower: floor by floor, with records, sweeps and rewards for how high one has come. */
export default new Feature()
  .onReady((player) => {
    sendState(player);
    sendOwnBattles(player);
  })
  .onNext(daily, ({ online }) => {
    for (const player of online) if (isOpen(player)) player.send('16.26', 'pbNoticeTowerRed', {});
  })
  .on('16.24', 'pbQueryTower', (player, { querytype, parm1 }) =>
    answers[querytype]?.(player, parm1),
  );
