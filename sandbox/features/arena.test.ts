/*
 * Tries the arena from the client's side, with a guest on a fresh server whose clock is set to a
 * fixed noon. `ask` puts one numbered question and returns the first answer with the wanted code;
 * `fight` builds on it and carries a challenge through to its result. Time passes when a test
 * moves the clock, which lets it cross a midnight or the end of a season. Where playing would take
 * too long, tests write into the standings or the bag directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { findRival } from '../players/arenaFights';
import { bags } from '../players/bags';
import { findPlayer, idOf, powerOf } from '../players/people';
import { standings } from '../players/standings';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import arena from './arena';
import battles from './battles';
import mail from './mail';
import videos from './videos';

/**
 * The numbers are places in the list `answers` of the arena.
 */
const query = { record: 0, ranks: 1, fight: 2, box: 3, log: 4, bow: 5 };

let guest: Guest;

beforeEach(() => {
  // A Tuesday, so midnight is twelve hours away and the season has until Monday.
  clock.set('2024-03-05T12:00+08:00');
  const server = new Sandbox();
  for (const feature of [battles, mail, arena, videos]) server.add(feature);
  guest = new Guest(server, 'rich');
});

/** The answer with that code to a question. */
function ask<T>(code: string, querytype: number, more: object = {}): T {
  guest.ask('16.6', 'stQueryRaceInfo', { querytype, ...more });
  // Undefined where no such message came, which some tests expect.
  return guest.heard.find(([one]) => one === code)?.[1] as T;
}

const record = () => ask<netData.stQueryRaceInfoRet>('16.7', query.record);

/**
 * Sorts a copy, so the targets keep the order in which they were sent.
 */
const weakestOf = ({ targets }: netData.stQueryRaceInfoRet) =>
  targets.toSorted((one, other) => Number(one.fightscore) - Number(other.fightscore))[0]!;

/**
 * Challenges a rival and asks for the result at once. It expects the challenge to be accepted;
 * tests of refusals use `ask` instead.
 */
function fight(target: Partial<netData.pbFightTarget>): netData.pbRaceFightResult2Game {
  // A challenge within a second of the last one would be refused with 8.
  clock.move(2);
  // A rival is named either as a player or as a robot; the other number is 0.
  const { onlyid = 0, botid = 0 } = target;
  const { thecode = 0 } = ask<netData.stRaceQueryTargetRet>('16.12', query.fight, {
    onlyid,
    parm1: botid,
  });
  expect(thecode).toBe(0);
  guest.ask('7.12', 'pbQueryFightResult', {});
  return guest.heard.find(([code]) => code === '16.9')![1] as netData.pbRaceFightResult2Game;
}

test('a win brings points, a place and a fight that both sides can watch', () => {
  // Must come before the fight, which starts the timer for the answering attack.
  vi.useFakeTimers();
  const before = record();
  // Before the first fight there is no place, which is told as -1.
  expect([before.rankindex, before.targets.length]).toEqual([-1, 5]);
  const weakest = weakestOf(before);
  const won = fight(weakest);
  expect(won).toMatchObject({ iswin: true, myfinalracepoint: 1000 + won.mychangeracepoint });
  const after = record();
  expect(after).toMatchObject({ fighttime: 1, dayfreetime: 1, racepoint: won.myfinalracepoint });
  expect(after.rankindex).toBeGreaterThan(0);
  const beaten = findPlayer(guest.player.server, weakest.onlyid)!;
  // What the winner is told about the loser has to agree with the loser's own standing.
  expect(standings.of(beaten).points).toBe(won.targetfinalracepoint);
  // Some minutes later somebody answers.
  vi.advanceTimersByTime(300_000);
  vi.useRealTimers();
  const { infos } = ask<netData.pbRaceFightSave>('16.18', query.log);
  // 300,000 milliseconds are past the 240,000 after which somebody answers, so there are two
  // fights, and just the first in the list has a type of 2 or more.
  expect(infos.map(({ resulttype }) => resulttype >= 2)).toEqual([true, false]);
  guest.ask('2.70', 'pbFightRecordOperate', { opttype: 1, recordindex: infos[0]!.fightindex });
  expect(guest.heard[0]![0]).toBe('2.72');
});

test('there are always five different rivals', () => {
  for (let count = 0; count < 30; count++) {
    // Both numbers together name a rival, because robots have no `onlyid`.
    const ids = record().targets.map(({ onlyid, botid }) => `${onlyid} ${botid}`);
    expect(new Set(ids).size).toBe(5);
    guest = new Guest(guest.player.server, `rich-${count}`);
  }
});

test('robots fight with the power that players read of them, with those whom they nearly match', () => {
  const robotsOf = (account: string) => {
    // The outer guest is replaced, so that `own` below is the power of the account asked for last.
    guest = new Guest(guest.player.server, account);
    return record().targets.filter(({ onlyid }) => !onlyid);
  };
  expect(robotsOf('rich')).toEqual([]);
  const robots = robotsOf('t1');
  expect(robots.length).toBe(2);
  const own = powerOf(guest.player, CardFormatType.ARENA);
  for (const { botid, fightscore } of robots) {
    const { fighters } = findRival(guest.player, 0, botid)!.side;
    // For example, life 1000, attack 100 and defence 50 make 200 + 200 + 200 = 600.
    const abilities = fighters.map((one) => 0.2 * one.life + 2 * one.attack + 4 * one.defence);
    const share = abilities.reduce((sum, one) => sum + one, 0) / Number(fightscore);
    // The abilities alone stay a little below the power shown, at more than four fifths of it.
    expect([share > 0.8, share < 1]).toEqual([true, true]);
    expect(Math.abs(Number(fightscore) / own - 1)).toBeLessThan(0.31);
  }
});

test('a fight that the client has lost is told when the player comes back', () => {
  const { onlyid } = weakestOf(record());
  clock.move(2);
  // The fight is left open here: nobody asks for its result with 7.12.
  ask('16.12', query.fight, { onlyid });
  expect(ask('16.9', query.record)).toMatchObject({ iswin: true });
  // The question before has ended the fight, so it is not told a second time.
  expect(ask('16.9', query.record)).toBeUndefined();
});

test('the sixth fight of a day costs a ticket; without one it is refused', () => {
  const target = weakestOf(record());
  for (let count = 0; count < 5; count++) fight(target);
  const own = [...bags.of(guest.player).values()].find(({ dwBaseID }) => dwBaseID === 204001)!;
  // One ticket is left: the sixth fight spends it, and the seventh is refused with 5.
  own.dwCount = 1;
  fight(target);
  clock.move(2);
  // A refused challenge does not count as the last one, so the next may follow within the same
  // second.
  const refused = ask('16.12', query.fight, { onlyid: target.onlyid });
  expect(refused).toMatchObject({ thecode: 5 });
  // At once again.
  expect(ask('16.12', query.fight, { onlyid: idOf(guest.player) })).toMatchObject({ thecode: 3 });
});

test('boxes open in their order, each once', () => {
  standings.of(guest.player).fights = 8;
  const open = (parm1: number) => ask<{ thecode?: number }>('16.17', query.box, { parm1 }).thecode;
  // Eight fights are enough for box 2 but not for box 3. So 2 is too early at first (5), 1 opens,
  // 1 again is taken (4), 2 opens, 3 lacks fights (2), and 9 does not exist (1).
  expect([open(2), open(1), open(1), open(2), open(3), open(9)]).toEqual([
    5,
    undefined,
    4,
    undefined,
    2,
    1,
  ]);
});

test('one bows to everybody once a day, three times in all, and never to oneself', () => {
  const { infos } = ask<netData.stRaceRankList>('16.10', query.ranks);
  const bow = (onlyid: netData.Id) =>
    ask<{ thecode?: number }>('16.20', query.bow, { onlyid }).thecode ?? 0;
  const ids = infos.map(({ onlyid }) => onlyid);
  // The refused bows, the second to the same player and the one to oneself, use up none of the
  // three; the fourth valid one gets 2.
  expect([ids[0]!, ids[0]!, ids[1]!, idOf(guest.player), ids[2]!, ids[3]!].map(bow)).toEqual([
    0, 5, 0, 4, 0, 2,
  ]);
  expect(ask<netData.stRaceRankList>('16.10', query.ranks).infos[0]).toMatchObject({ worship: 1 });
});

test('every place is rewarded at midnight, and a season ends on Monday', () => {
  // A place needs a fight, so points alone would not do.
  standings.of(guest.player).fights = 1;
  standings.of(guest.player).points = 5000;
  // From noon to noon one midnight passes, and the season goes on.
  clock.move(day);
  expect(record().rankindex).toBe(1);
  // Six days after the Tuesday it is Monday: points and fights are back at the start.
  clock.move(5 * day);
  expect(record()).toMatchObject({ rankindex: -1, racepoint: 1000, fighttime: 0 });
  guest.ask('8.1');
  expect(JSON.stringify(guest.heard)).toContain('竞技场赛季奖励');
});
