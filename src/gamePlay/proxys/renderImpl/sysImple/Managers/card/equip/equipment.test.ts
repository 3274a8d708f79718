import { beforeEach, describe, expect, test } from 'vitest';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import { fillTable } from '#tests/fillTable';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { itemOf } from '../../item/itemOf';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';

const bench = new HeroBench();
const equipment = SysRef.cardEquipManager;
const [sword, mail, boots, helmet, ring, pendant] = [
  101015, 101055, 101075, 101085, 102001, 102002,
];
const [fire, water] = [1001, 1002];
const gem = 205101;

let now: number;

beforeEach(() => {
  bench.play('new');
  bench.notice('3.45', {
    cards: [
      { cardid: 110104, cardonlyid: fire, lev: 1 },
      { cardid: 120205, cardonlyid: water, lev: 1 },
    ],
  });
  now = MyLogicData.data.serverNow;
});

interface Piece {
  id: number;
  gemstoneID?: number;
  endtime?: number;
}

/** The pieces have their places in the list as ids, from 1 on. */
function wear(pieces: readonly (number | Piece)[], hero = fire): void {
  const items = pieces.map((piece) => (typeof piece === 'number' ? { id: piece } : piece));
  const cardequips = items.map(({ id, ...more }, index) => {
    return { i64ItemID: index + 1, dwBaseID: id, ...more };
  });
  const itemonlyids = cardequips.map(({ i64ItemID }) => i64ItemID);
  bench.notice('3.25', { cardequips });
  bench.notice('3.24', { theitems: [{ cardonlyid: hero, itemonlyids }] });
}

const bonusOf = (hero = fire) =>
  Object.fromEntries(equipment.getAttrsByID(hero).map(({ type, value }) => [type, value]));

describe('worn equipment gives', () => {
  fillTable(
    TplType.EQUIP_SUIT,
    { 索引ID: 1, 套装ID: 1, 套装收集进度: 2, 套装属性: '23_5' },
    { 索引ID: 2, 套装ID: 1, 套装收集进度: 4, 套装属性: '23_7|24_1' },
  );

  test.each<[string, () => (number | Piece)[], object, number?]>([
    ['its attributes', () => [sword], { 2: 239, 1: 920 }],
    ['what its gem has', () => [{ id: sword, gemstoneID: gem }], { 2: 279, 1: 920 }],
    ['a first step of its suit', () => [helmet, boots], { 1: 2392, 3: 64 + 55, 8: 28, 23: 5 }],
    [
      'and the second one too',
      () => [sword, mail, boots, helmet],
      { 2: 239, 1: 920 + 1104 + 2392, 3: 166 + 55 + 64, 8: 28, 23: 12, 24: 1 },
    ],
    [
      'nothing when it has expired',
      () => [{ id: boots, endtime: now }, helmet],
      { 1: 2392, 3: 64 },
    ],
    ['a jewel with its level', () => [{ id: ring, gemstoneID: 2 }], { 12: 260 }],
    ['half of a jewel of another camp', () => [{ id: pendant, gemstoneID: 1 }], { 1: 600 }],
    ['all of it in its own', () => [{ id: pendant, gemstoneID: 1 }], { 1: 1200 }, water],
    ['nothing for what the tables lack', () => [999, boots], { 8: 28, 3: 55 }],
  ])('%s', (_name, pieces, expected, hero = fire) => {
    wear(pieces(), hero);
    expect(bonusOf(hero)).toEqual(expected);
  });
});

test("another player's hero gains the same, expired pieces too", () => {
  const equips = [{ dwBaseID: boots, endtime: 1 }] as netData.stItem[];
  const plain = { cardid: 110104, cardlev: 1, cardqualev: 1 };
  const gain = CardTool.getBounsAttr({ ...plain, equips });
  expect(gain).toEqual([
    { type: 8, value: 28 },
    { type: 3, value: 55 },
  ]);
  expect(equips[0]).toMatchObject({ baseInfo: { name: '赤靴' }, equipInfo: { index: 2 } });
});

test('who wears a piece may be told before the piece itself', () => {
  const tell = (hero: number, ...itemonlyids: number[]) =>
    bench.notice('3.24', { theitems: [{ cardonlyid: hero, itemonlyids }] });
  const wearers = () => [1, 2].map((id) => equipment.getOnlyidByEquipId(id));
  bench.notice('3.25', { cardequips: [] });
  tell(fire, 1, 2);
  tell(water, 2);
  tell(fire, 1);
  expect(wearers()).toEqual([-1, -1]);
  const cardequips = [sword, boots].map((dwBaseID, index) => ({ i64ItemID: index + 1, dwBaseID }));
  bench.notice('3.25', { cardequips });
  expect(wearers()).toEqual([fire, water]);
  expect(bonusOf(fire)).toEqual({ 2: 239, 1: 920 });
});

test('a piece that moves to another hero counts there alone', () => {
  wear([sword, boots]);
  bench.notice('3.24', {
    theitems: [
      { cardonlyid: fire, itemonlyids: [2] },
      { cardonlyid: water, itemonlyids: [1, 55] },
    ],
  });
  expect([fire, water].map((hero) => equipment.getEquip(hero, 0)?.dwBaseId)).toEqual([
    undefined,
    sword,
  ]);
  expect([1, 2, 3].map((id) => equipment.getOnlyidByEquipId(id))).toEqual([water, fire, -1]);
  // Whom a list does not name keeps all, but for pieces that are worn no longer.
  bench.notice('3.24', { theitems: [{ cardonlyid: water, itemonlyids: [] }] });
  expect([fire, water].map((hero) => equipment.getEquip(hero, 2)?.dwBaseId)).toEqual([
    boots,
    undefined,
  ]);
  bench.notice('3.25', { cardequips: [] });
  expect([1, 2].map((id) => equipment.getOnlyidByEquipId(id))).toEqual([-1, -1]);
});

test('a hero changes its sword for a better one, and takes it off', () => {
  const { player } = bench.play('rich');
  const server = new ItemHandler(MyLogicData.data);
  const [hero] = SysRef.cardBagManager.Cards;
  const held = {
    ...itemOf(sword),
    i64Id: 5,
    Location: { btLocation: 3, btTableID: 0, btIndex: 0 },
  };
  server.handleBagInit({ btPosition: 3, btOpenCnt: 9, dwSortCD: 0, arItems: [held] });
  expect(player.account).toBe('rich');
  const before = hero!.Cp;
  bench.notice('3.19', { btPos: 0, i64WearId: 5, roleIndex: hero!.OnlyID });
  expect([MyLogicData.data.bag.items.size, equipment.getOnlyidByEquipId(5)]).toEqual([
    0,
    hero!.OnlyID,
  ]);
  const id = CardTool.getEquip(hero!.OnlyID, 1)!.i64Id!;
  equipment.sendRpcNotice(CardCmd.REQ_TAKE_OFF, { itemid: id, cardonlyid: hero!.OnlyID });
  bench.exchange();
  expect(CardTool.getEquip(hero!.OnlyID, 1)).toBeNull();
  expect(hero!.Cp).toBeLessThan(before);
});
