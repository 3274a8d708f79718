/*
 * Tests buying with test money from the web request to what the player is told. Each test starts a
 * sandbox of its own and connects a guest under the name that the purchases use, so balances and
 * logs begin anew. Purchases go over HTTP, while results are read from the guest's messages or the
 * player's wealth.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ingots, wealthOf } from '../players/wealth';
import type { Sandbox } from '../Sandbox';
import { startSandbox } from '../startSandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';

let sandbox: Sandbox;
let guest: Guest;

beforeEach(async () => {
  // Set before the start, and at noon, so that midnight is far off until a test moves the clock
  // there.
  clock.set('2024-03-06T12:00+08:00');
  sandbox = await startSandbox({ client: false });
  guest = new Guest(sandbox, 'new');
});

afterEach(() => sandbox.close());

const [cheapest, dearest, pass] = [1, 8, 301];

async function ask(script: string, more: object = {}) {
  const address = `${sandbox.address}zvrAPI/tapPay/${script}.php`;
  const body = JSON.stringify({ openid: 'new', ...more });
  return (await fetch(address, { method: 'POST', body })).json();
}

/**
 * Without an order id JSON leaves the field out, and each call counts as a new purchase.
 */
const buy = async (goodsid: number, orderid?: string) =>
  (await ask('PayCallback', { goodsid, orderid })).cmd;

const balance = async () => (await ask('getBalance')).balance;

/** What the player has been told last. */
const told = (code: string) => guest.heard.findLast(([one]) => one === code)?.[1];

test('money becomes ingots, more of them for the first time, and VIP levels', async () => {
  await buy(cheapest);
  // 60 ingots and 60 more for the first time; the second purchase adds only 60.
  expect(wealthOf(guest.player, ingots)).toBe(120);
  expect(told('2.22')).toMatchObject({ viplevel: 1, vipexp: 60 });
  await buy(cheapest);
  expect(wealthOf(guest.player, ingots)).toBe(180);
  await buy(dearest);
  expect(told('9.10')).toEqual({ nMoney: 6600, nDayMoney: 6600 });
  // Bits are places in the client's list: 1 for the cheapest goods and 8 for the dearest.
  expect(told('2.14')).toEqual({ logs: 0b1_0000_0010 });
  expect(told('2.22')).toMatchObject({ viplevel: 5, vipexp: 6600 });
  clock.set('2024-03-07T00:01+08:00');
  expect(told('9.10')).toEqual({ nMoney: 6600, nDayMoney: 0 });
});

test('an order is paid once, and only for what arrives', async () => {
  const before = await balance();
  expect([await buy(cheapest, 'a'), await buy(cheapest, 'a')]).toEqual([1, 1]);
  // The second pass and the unknown goods are refused and cost nothing, which leaves 6 + 68 yuan,
  // or 60 + 680 points for VIP.
  expect([await buy(pass), await buy(pass), await buy(999_999)]).toEqual([1, 0, 0]);
  expect(before - (await balance())).toBe(6 + 68);
  expect(told('2.22')).toMatchObject({ vipexp: 740 });
});

test('what is bought without a connection is there after the next login', async () => {
  guest.close();
  await buy(dearest);
  guest = new Guest(sandbox, 'new');
  guest.ask('2.5');
  expect(told('2.22')).toMatchObject({ viplevel: 5 });
  expect(told('2.12')).toMatchObject({ dwZhuGold: 12_960 });
});

test('each VIP level that was reached has a gift, once', async () => {
  await buy(cheapest);
  const results = [1, 1, 2].map((index) => {
    guest.ask('2.23', 'stVipLevelAward', { index });
    // A refusal once heard would hide later successes, so the gift that succeeds must be asked for
    // first.
    return told('2.6') ?? told('2.22');
  });
  expect(results).toMatchObject([{ nVipYBPrize: 0b10 }, { code: 2 }, { code: 1 }]);
});
