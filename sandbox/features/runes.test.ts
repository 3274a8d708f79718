import { beforeEach, expect, test } from 'vitest';
import { countOf } from '../players/bags';
import { heroesOf } from '../players/heroes';
import { runes, runesOn } from '../players/runes';
import { runePoints, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import feature from './runes';

const jade = 203007;
const silver = 206021;

let guest: Guest;

beforeEach(() => {
  const sandbox = new Sandbox();
  sandbox.add(feature);
  guest = new Guest(sandbox, 'rich');
});

const inBag = () => [...runes.of(guest.player).bag.values()];
const idsOf = (baseid: number) =>
  inBag()
    .filter((rune) => rune.baseid === baseid)
    .map(({ onlyid }) => onlyid);
const codes = () => guest.heard.map(([code]) => code);

test('a rune takes the place of another, which comes back to the bag', () => {
  const [hero] = heroesOf(guest.player);
  const cardonlyid = hero!.cardonlyid;
  const [old] = runesOn(hero!);
  const [amuletonlyid] = idsOf(silver);
  guest.ask('3.60', 'pbWearAmulet', { amuletonlyid, cardonlyid, pos: 0 });
  expect(codes()).toEqual(expect.arrayContaining(['3.61', '3.73', '3.46']));
  expect(runesOn(hero!).find(({ pos }) => pos === 0)).toMatchObject({ onlyid: amuletonlyid });
  expect(inBag()).toContainEqual(old);
  expect(idsOf(silver)).not.toContain(amuletonlyid);
  guest.ask('3.77', 'pbTakeoffAmulet', { amuletonlyid, cardonlyid });
  expect([idsOf(silver).includes(amuletonlyid!), runesOn(hero!).length]).toEqual([true, 1]);
});

test.each([
  ['a rune that is not there', { amuletonlyid: 9999, cardonlyid: 1001, pos: 0 }, 1],
  ['a slot that is not there', { amuletonlyid: 1, cardonlyid: 1001, pos: 2 }, 3],
  ['a hero with few stars', { amuletonlyid: 1, cardonlyid: 1007, pos: 1 }, 5],
])('%s is refused', (_, request, thecode) => {
  guest.ask('3.60', 'pbWearAmulet', request);
  expect(guest.heard).toEqual([['3.61', { thecode }]]);
});

test('new lines wait until they are kept, and every tenth roll brings the best', () => {
  const [amuletonlyid] = idsOf(silver).slice(1);
  const rune = inBag().find(({ onlyid }) => onlyid === amuletonlyid)!;
  const [before] = rune.dattrs;
  const held = countOf(guest.player, jade);
  const ask = (optype: number) => {
    guest.ask('3.87', 'pbQueryReburnAmulet', { optype, inbag: true, amuletonlyid });
    return guest.heard.find(([code]) => code === '3.88')![1] as netData.pbQueryReburnAmuletRet;
  };
  expect(ask(1).thecode).toBe(5);
  expect(ask(0)).toMatchObject({ refreshtype: 2, refreshtime: 5 });
  expect([rune.dattrs.length, rune.dattrs[0], countOf(guest.player, jade)]).toEqual([
    2,
    before,
    held - 4,
  ]);
  for (let roll = 6; roll < 10; roll++) ask(0);
  expect(ask(0).refreshtime).toBe(0);
  ask(1);
  expect(rune.dattrs).toMatchObject([{ attrs: [{ attrtype: 2, attrvalue: 135 }, {}] }]);
});

test('five runes make a better one, and points; equal ones are refused', () => {
  const wooden = [206001, 206002].flatMap(idsOf).slice(0, 5);
  const points = wealthOf(guest.player, runePoints);
  guest.ask('3.83', 'pbQueryMerageAmulet', { amulets: [wooden[0]!, wooden[0]!] });
  expect(guest.heard).toMatchObject([['2.6', { subcmd: 84, code: 2 }]]);
  const before = idsOf(206011).length;
  guest.ask('3.83', 'pbQueryMerageAmulet', { amulets: wooden });
  expect(guest.heard.at(-1)).toMatchObject(['2.6', { subcmd: 84, code: 0 }]);
  expect(idsOf(206011)).toHaveLength(before + 1);
  expect(wealthOf(guest.player, runePoints)).toBe(points + 50);
});

test('points are exchanged while there are enough', () => {
  for (let times = 0; times < 5; times++) guest.ask('3.85');
  expect(guest.heard.at(-1)).toMatchObject(['2.6', { subcmd: 86, code: 0 }]);
  guest.ask('3.85');
  expect(guest.heard).toMatchObject([['2.6', { subcmd: 86, code: 2 }]]);
});
