/*
 * Checks goals, achievements, the sale of equipment and the pass on a completely started sandbox.
 * A test gets its own sandbox at the same fixed time, so the name "li" can return without
 * leftovers from another test. Deeds are reported directly, rewards are asked for as a guest, and
 * the number in the 2.6 answer tells whether the claim went through.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { bags } from '../players/bags';
import { did, reached } from '../players/deeds';
import { changeValue, wealthOf } from '../players/wealth';
import type { Sandbox } from '../Sandbox';
import { startSandbox } from '../startSandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';

/** The score of the first track, among the values of a role. */
const passScore = 24;

let sandbox: Sandbox;

beforeEach(async () => {
  // Noon leaves room on both sides of midnight, so a day changes only where a test sets the clock.
  clock.set('2024-03-06T12:00+08:00');
  sandbox = await startSandbox({ client: false });
});

afterEach(() => sandbox.close());

/**
 * Keeps the bodies of one kind of message, in the order in which they came.
 */
const heard = (guest: Guest, code: string) =>
  guest.heard.filter(([one]) => one === code).map(([, body]) => body);
const results = (guest: Guest) =>
  heard(guest, '2.6').map((body) => (body as { code: number }).code);

describe('goals', () => {
  const claim = (guest: Guest, theindex: number) => {
    guest.ask('9.11', 'stSubmitAchievement', { theindex });
    return results(guest);
  };

  test('are done by deeds of the day, and give their rewards once', () => {
    const guest = new Guest(sandbox, 'li');
    expect(claim(guest, 3)).toEqual([2]);
    did(guest.player, 'quickHunts', 2);
    expect(claim(guest, 3)).toEqual([6]);
    // The first entry is the day, with its points and the taken goal; the empty object lets the
    // week hold anything.
    expect(heard(guest, '9.12').at(-1)).toMatchObject({ infos: [{ point: 15, log: [3] }, {}] });
    expect(heard(guest, '28.43')).toHaveLength(1);
    expect(claim(guest, 3)).toEqual([3]);
    // One minute past midnight the same goal is unfinished (2) again instead of taken (3).
    clock.set('2024-03-07T00:01+08:00');
    expect(claim(guest, 3)).toEqual([2]);
    expect(claim(guest, 103)).toEqual([2]);
    did(guest.player, 'quickHunts', 8);
    expect(claim(guest, 103)).toEqual([6]);
    // The first deeds of a day count too, when nobody has looked at its goals before.
    clock.set('2024-03-08T00:01+08:00');
    // The last look of the day before saw 10 hunts, 2 and 8. These make 12, and 12 - 10 = 2 is
    // enough for goal 3.
    did(guest.player, 'quickHunts', 2);
    expect(claim(guest, 3)).toEqual([6]);
  });

  test('open boxes one after the other', () => {
    const guest = new Guest(sandbox, 'li');
    const open = () => {
      guest.ask('9.13', 'stQueryLimitBehaviorPrize', { tasktype: 0 });
      return results(guest);
    };
    expect(open()).toEqual([7]);
    did(guest.player, 'quickHunts', 2);
    did(guest.player, 'earnings', 2);
    for (const index of [2, 3]) claim(guest, index);
    // The points of both goals fill the first box but not the second, which answers 7 again.
    expect([open(), open()]).toEqual([[6], [7]]);
  });
});

test('achievements give their rewards once', () => {
  const guest = new Guest(sandbox, 'li');
  const claim = () => {
    guest.ask('9.44', 'stGetAchievementPrize', { nIndex: 101 });
    return results(guest);
  };
  expect(claim()).toEqual([2]);
  reached(guest.player, 'stages', 5);
  expect([claim(), claim()]).toEqual([[6], [3]]);
});

test('whoever has passed the stages has beaten their bosses', () => {
  const guest = new Guest(sandbox, 'rich');
  guest.ask('2.5');
  // No deed is reported in this test, so the achievement must follow from what "rich" has at the
  // start.
  guest.ask('9.44', 'stGetAchievementPrize', { nIndex: 503 });
  expect(results(guest)).toEqual([6]);
});

test('equipment is sold, all of it or none', () => {
  const guest = new Guest(sandbox, 'li');
  const { player } = guest;
  // Throws when the guest lacks such an item, so the three ids below stand for things really in
  // the bag.
  const idOf = (id: number) => [...bags.of(player)].find(([, item]) => item.dwBaseID === id)![0];
  const [sword, armour, gift] = [101001, 101051, 202001].map(idOf);
  const sell = (...itemOnlyIds: (number | undefined)[]) => {
    guest.ask('3.105', 'pbQuerySellItems', { itemOnlyIds: itemOnlyIds.map((id) => id ?? 0) });
    return results(guest);
  };
  // One unsuitable or unknown item refuses the whole request. That the sword can still be sold
  // below shows that nothing was taken.
  expect([sell(sword, gift), sell(sword, 7)]).toEqual([[4], [1]]);
  expect(sell(sword, armour)).toEqual([0]);
  expect(heard(guest, '28.43')).toEqual([{ infos: [{ itemid: 701001, itemcount: 200 }] }]);
  expect(bags.of(player).has(sword!)).toBe(false);
});

test('the pass gives free rewards, and more once it is bought', async () => {
  const guest = new Guest(sandbox, 'li');
  const claim = () => {
    guest.ask('13.38', 'pbGetWarHornPrize', { type: 1, order: 0 });
    return results(guest);
  };
  expect([claim(), claim()]).toEqual([[1], [4]]);
  const order = JSON.stringify({ openid: 'li', goodsid: 301 });
  // The purchase goes through the HTTP address of the sandbox and must be awaited, or the next
  // claim could come before the pass is bought.
  await fetch(`${sandbox.address}zvrAPI/tapPay/PayCallback.php`, { method: 'POST', body: order });
  expect([claim(), claim()]).toEqual([[1], [6]]);
  // A score above zero makes the reset visible; without it the check for 0 would prove little.
  changeValue(guest.player, passScore, 300);
  // The next cycle has its own rewards, its own pass and its own score.
  clock.set('2024-04-06T12:00+08:00');
  expect(wealthOf(guest.player, passScore)).toBe(0);
  // The repeated claim answers 4 again, as before the purchase: the bought pass does not reach
  // into the new cycle.
  expect([claim(), claim()]).toEqual([[1], [4]]);
});
