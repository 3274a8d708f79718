/*
 * Checks how the shared clock drives periods, the turns of a server and the limits of players.
 * Every test starts an hour before a midnight in a leap year, so one hour reaches February 29 and
 * two days reach March. Moving the clock runs the turns on the way and then tells the servers that
 * it jumped; going along only runs the turns.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Feature } from '../Feature';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from './Clock';
import { Cycle } from './Cycle';
import { Limit } from './Limit';
import { daily, monthly, weekly } from './periods';
import { day, zone } from './zone';

const dateOf = (second: number) => new Date((second + zone) * 1000).toISOString().slice(0, 16);

beforeEach(() => clock.set('2024-02-28T23:00+08:00'));

test('days, weeks, months and phases begin and end at midnight', () => {
  // Cycles count from a Monday, so the first phase covers Monday and Tuesday. February 28 is a
  // Wednesday and opens the second, phase 1.
  const phases = new Cycle([2 * day, 5 * day]);
  const stretches = [daily, weekly, monthly, phases].map((one) => [one.begins, one.ends]);
  expect(stretches.map((pair) => pair.map(dateOf))).toEqual([
    ['2024-02-28T00:00', '2024-02-29T00:00'],
    ['2024-02-26T00:00', '2024-03-04T00:00'],
    ['2024-02-01T00:00', '2024-03-01T00:00'],
    ['2024-02-28T00:00', '2024-03-04T00:00'],
  ]);
  expect(phases.phase).toBe(1);
  // The same before the cycle from which it counts.
  expect(new Cycle([day, 2 * day], clock.now + day).phase).toBe(1);
  // The second in which a stretch begins belongs to it already.
  clock.set('2024-03-04T00:00+08:00');
  expect([phases.phase, dateOf(phases.begins)]).toEqual([0, '2024-03-04T00:00']);
});

describe('whoever is in the game when the clock is moved', () => {
  test('hears of each day on the way, then asks for everything anew', () => {
    const server = new Sandbox();
    const found: string[] = [];
    const note = (what: string) => () => found.push(`${what} ${clock}`);
    const fail = () => {
      throw new Error('mine');
    };
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    // The failing turn comes first on purpose: its error is caught and logged, and the note for
    // the same month must still follow.
    server.add(new Feature().onNext(monthly, fail).onNext(monthly, note('month')));
    server.add(new Feature().onNext(daily, note('day')));
    const guest = new Guest(server, 't1');
    clock.move(2 * day);
    expect(errors).toHaveBeenCalledOnce();
    // Each note shows its own midnight, not the 23:00 at which the clock arrives.
    expect(found).toEqual([
      'day 2024-02-29 00:00:00',
      'month 2024-03-01 00:00:00',
      'day 2024-03-01 00:00:00',
    ]);
    expect(guest.heard.map(([code]) => code)).toEqual(['28.29', '28.29', '2.47']);
    expect(`${clock}`).toMatch('2024-03-01 23:00');
  });
});

test('a clock that goes along with a page lets everything happen once, and troubles no client', () => {
  const server = new Sandbox();
  let days = 0;
  server.add(new Feature().onNext(daily, () => days++));
  const guest = new Guest(server, 't1');
  // The hours run 23, 0, 22, 0. Going back leaves the second up to which everything has happened,
  // so the midnight counts once.
  for (const by of [3600, -7200, 7200]) clock.goAlong(by);
  expect([days, `${clock}`.slice(0, 13)]).toEqual([1, '2024-02-29 00']);
  expect(guest.heard.map(([code]) => code)).toEqual(['28.29']);
});

test('a midnight while the clock stands still comes once, when its page gets there', () => {
  vi.useFakeTimers({ now: Date.now() });
  const midnights: string[] = [];
  const server = new Sandbox();
  server.add(new Feature().onNext(daily, () => midnights.push(`${clock}`)));
  clock.stop();
  // Two hours pass on the machine, but the stopped clock stays at 23:00. Going along by -7200
  // starts it again just there, and one more hour brings the midnight.
  vi.advanceTimersByTime(7_200_000);
  clock.catchUp();
  const before = [...midnights, `${clock}`.slice(0, 13)];
  clock.goAlong(-7200);
  expect([...before, ...midnights]).toEqual(['2024-02-28 23']);
  vi.advanceTimersByTime(3_600_000);
  clock.catchUp();
  expect(midnights).toEqual(['2024-02-29 00:00:00']);
  vi.useRealTimers();
});

test('a limit holds for each player until its period is over', () => {
  const [goods, tooMany] = [12, 7];
  const purchases = new Limit(weekly);
  const server = new Sandbox();
  server.add(
    new Feature().on('3.9', 'stQueryDestoryItem', (player, { i64Id }) => {
      purchases.use(player, 5, tooMany, { what: goods, times: Number(i64Id) });
      player.result('3.9', 0);
    }),
  );
  const [ann, bob] = ['ann', 'bob'].map((account) => new Guest(server, account)) as [Guest, Guest];
  const buy = (guest: Guest, i64Id: number) => {
    guest.ask('3.9', 'stQueryDestoryItem', { i64Id });
    return (guest.heard[0]![1] as netData.stNoticeCode).code;
  };
  // Ann's second 3 would make 6 of 5 and is refused without being counted, so 2 still fit. Bob has
  // a count of his own.
  expect([buy(ann, 3), buy(ann, 3), buy(ann, 2), buy(ann, 1), buy(bob, 1)]).toEqual([
    0,
    tooMany,
    0,
    tooMany,
    0,
  ]);
  // A negative number would otherwise give purchases back.
  expect([buy(bob, -3), purchases.used(bob.player, goods)]).toEqual([tooMany, 1]);
  clock.move(7 * day);
  expect(buy(ann, 5)).toBe(0);
});
