/*
 * Checks summons, the luck wheel and hero exchanges through a sandbox server, as a guest that
 * sends requests and reads the answers. Some tests compare the tables among themselves: chances
 * must add up to a whole, and prices must be covered by early rewards. All tests share one server
 * and one clock, so those that act as a guest use accounts of their own.
 */
import { expect, test, vi } from 'vitest';
import { addItems, countOf } from '../players/bags';
import { barracks, heroesOf, templates } from '../players/heroes';
import { makeRole } from '../players/roles';
import { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import boxes from './boxes';
import conversion from './conversion';
import luckyWheel from './luckyWheel';
import summons from './summons';

const server = new Sandbox();
for (const feature of [boxes, conversion, luckyWheel, summons]) server.add(feature);

const tokens = 204003;
const advanced = 3;

/**
 * The role is made at once, so that the guest has a player with heroes before the first request.
 */
function guestOf(account: string): Guest {
  const guest = new Guest(server, account);
  makeRole(guest.player);
  return guest;
}

/** The result of a summon, and what it has brought. */
function summon(guest: Guest, choukatype: number, counttype = 0) {
  guest.ask('3.62', 'pbQueryChouka', { choukatype, counttype });
  const [, result] = guest.heard.find(([code]) => code === '2.6')!;
  // On success erritems carries the template ids of the heroes drawn; without the field the list
  // counts as empty.
  const { code, erritems = [] } = result as { code: number; erritems?: number[] };
  return { code, got: erritems };
}

/**
 * Adds up the chances per kind and returns the kinds whose sum is not the total, so an empty list
 * means that all are whole and a failure names the wrong ones.
 */
function sums<N extends 'mydb_zhjiangliyulan_tbl' | 'mydb_zhuanpanjiangliyulan_tbl'>(
  table: N,
  kind: keyof gameTables.Tables[N],
  total: number,
): unknown[] {
  const all = new Map<string, number>();
  for (const row of rowsOf(table).values()) {
    const key = String(row[kind]);
    all.set(key, (all.get(key) ?? 0) + Number(row.概率));
  }
  return [...all].filter(([, sum]) => sum !== total);
}

test('the chances that players read make a whole', () => {
  expect(sums('mydb_zhjiangliyulan_tbl', '抽卡类型', 100_000)).toEqual([]);
  expect(sums('mydb_zhuanpanjiangliyulan_tbl', '类型', 10_000)).toEqual([]);
  const wishes = [...rowsOf('mydb_xzjiangliyulan_tbl').values()];
  // Camps from 4 upwards are put together: a row of camp 5 counts for group 4, which makes five
  // groups in all.
  const ofCamp = (camp: number) => wishes.filter((row) => Math.min(Number(row.阵营), 4) === camp);
  const all = [0, 1, 2, 3, 4].map((camp) =>
    ofCamp(camp).reduce((sum, row) => sum + Number(row.概率), 0),
  );
  expect(all).toEqual([10_000, 10_000, 10_000, 10_000, 10_000]);
});

test('the rewards of the first stages have what summons, wheels and exchanges take', () => {
  const stages = [...rowsOf('mydb_maoxianjieduanjiangli_tbl').values()];
  const given = stages.filter((row) => Number(row.需求关卡数) <= 30).map((row) => row.奖励);
  const taken = [
    ...[...rowsOf('mydb_lotterycontrol_tbl').values()]
      .filter((row) => row.对应宝箱id === '0')
      .map((row) => row.道具消耗),
    ...[...rowsOf('mydb_zhuanpanwupin_tbl').values()].map((row) => row.单次消耗),
    ...[...rowsOf('mydb_yingxiongzhuanhuan_tbl').values()].map((row) => row.消耗道具),
  ];
  // A price is written as id_count, and the part before the underscore is the item.
  const items = new Set(taken.map((price) => price.split('_')[0]!));
  // Id 0 is left out of the comparison.
  items.delete('0');
  expect([...items].filter((id) => !given.join('|').includes(`${id}_`))).toEqual([]);
});

test('a free summon returns at its time; otherwise a summon takes a token or is refused', () => {
  const guest = guestOf('t1');
  const { player } = guest;
  expect(summon(guest, advanced)).toMatchObject({ code: 0, got: [expect.any(Number)] });
  addItems(player, tokens, 1);
  // The summon stands first in the array and so runs before the count, which then shows the token
  // gone.
  expect([summon(guest, advanced).code, countOf(player, tokens)]).toEqual([0, 0]);
  const before = heroesOf(player).length;
  // A count type of 1 asks for ten; the refusal must leave the number of heroes as it was.
  expect([summon(guest, advanced, 1).code, heroesOf(player).length]).toEqual([6, before]);
  // A day later the free summon is back, and brings one hero although no tokens are left.
  clock.move(24 * 3600);
  expect([summon(guest, advanced).code, heroesOf(player).length]).toEqual([0, before + 1]);
});

test('ten advanced summons bring at least one hero of five stars, however bad the luck', () => {
  // Every draw gets the same high random number, so the one hero of five stars cannot come from
  // chance.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  const { code, got } = summon(guestOf('rich'), advanced, 1);
  // Restored before the expectations, so that a failing one does not leave later tests with fixed
  // luck.
  luck.mockRestore();
  const stars = got.map((id) => templates.get(id)?.星级);
  expect([code, got.length, stars.filter((star) => star === '5').length]).toEqual([0, 10, 1]);
});

test.each([
  ['an unknown kind', 77, 11],
  ['points that are missing', 0, 5],
  ['no lamp for a wish', 13, 10],
])('%s is refused', (_what, kind, code) => {
  expect(summon(guestOf('t2'), kind)).toEqual({ code, got: [] });
});

test('nobody summons more heroes than there is room for', () => {
  const guest = guestOf('t3');
  // With as many places as heroes the barracks are exactly full, and even a single summon must be
  // refused.
  barracks.of(guest.player).places = heroesOf(guest.player).length;
  expect(summon(guest, advanced).code).toBe(12);
});

test('a luck box is given once, when there is luck enough', () => {
  const guest = guestOf('rich-2');
  const ask = (querytype: number, parm1 = 0) => {
    guest.ask('2.44', 'pbQueryZhuanPan', { querytype, zhuanpantype: 0, issingle: false, parm1 });
    return (guest.heard.find(([code]) => code === '2.45')![1] as { thecode: number }).thecode;
  };
  // Too little luck at first; the request of type 1 between brings enough, the box is given, and
  // asking again finds it taken.
  expect([ask(2, 1), ask(1), ask(2, 1), ask(2, 1)]).toEqual([7, 0, 0, 8]);
});

test('an exchange takes the old hero only when the new one is kept', () => {
  const guest = guestOf('rich-3');
  const { player } = guest;
  // Relies on the account starting with a hero of this template.
  const hero = heroesOf(player).find(({ cardid }) => cardid === 130305)!;
  const ask = (body: object) => guest.ask('3.102', 'pbExchangeHero', body);
  const isThere = () => barracks.of(player).heroes.has(hero.cardonlyid);
  ask({ cardonlyid: hero.cardonlyid });
  ask({ iscancel: true });
  expect([isThere(), countOf(player, 207014)]).toEqual([true, 998]);
  // After the cancel there is nothing to save, so this is refused and the old hero stays.
  ask({ issave: true });
  expect([guest.heard[0], isThere()]).toMatchObject([['3.103', { thecode: 2 }], true]);
  // The mark set here must turn up on the new hero, which shows that task progress moves over in
  // the exchange.
  hero.task = 1;
  ask({ cardonlyid: hero.cardonlyid });
  ask({ issave: true });
  expect([isThere(), heroesOf(player).at(-1)!.task]).toEqual([false, 1]);
});
