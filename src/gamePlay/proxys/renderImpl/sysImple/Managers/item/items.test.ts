/*
 * Checks the item helpers of this folder, and the signs of camps and fits of classes, against a
 * few small tables filled once when the module loads. Four items cover the cases: a drug with a
 * required level, a piece of equipment, a limited item and a box with an action. Each test starts
 * from a fresh login on the shared bench, which also records what goes to the server. Many
 * expected values follow from the rows at the top, so a change there reaches several tests.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import type { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { currentHero } from '../card/cardBase/currentHero';
import { CardCamp } from '../card/type/CardCamp';
import { GetItemTpl } from '../Others/tpl/GetItemTpl';
import { EquipType } from './EquipType';
import { ItemOper } from './ItemOper';
import { ItemTool } from './ItemTool';
import { ItemType } from './ItemType';
import { itemOf } from './itemOf';
import { QualityType } from './QualityType';

const bench = new ScreenBench();

/**
 * A plain item without level, time limit, panel or ways to get it; `more` comes last and so
 * overrides these.
 */
const row = (id: number, type: number, more = {}) => ({
  物品编号: id,
  类型: type,
  等级需求: 0,
  限时时间: 0,
  是否弹出对应面板: 0,
  获取途径: '0',
  ...more,
});
// Item 1 needs level 30 and names three ways, item 2 is the equipment, item 3 is limited, and item
// 4 alone has a panel number that leads to an action. Item 99, used further down, must stay out of
// the table.
fillTable(
  TplType.ITEM,
  row(1, 2, { 等级需求: 30, 获取途径: '5_6_7' }),
  row(2, 1),
  row(3, 2, { 限时时间: 7, 是否弹出对应面板: 1 }),
  row(4, 14, { 是否弹出对应面板: 12 }),
);
fillTable(TplType.EQUIP, {
  物品编号: 2,
  属性: '1_100|2_50|3_7|11_4',
  装备部位: 3,
  需求职业: 1,
  转生需求: 2,
});
TplBase.registerTpl(TplType.GET_ITEM_WAY, GetItemTpl);
// Way 6, which item 1 names, has no row here; the test of the ways relies on that gap.
fillTable(TplType.GET_ITEM_WAY, { 行为id: 5, 获取途径: '商店' }, { 行为id: 7, 获取途径: '试炼' });

beforeEach(() => {
  bench.logIn();
});

const brief = (items: ItemRecord[]) => items.map((item) => [item.dwBaseId, item.dwCount]);

// Rows without separators pass undefined on, so the defaults "|" and "_" apply. With an empty
// count separator each item counts 1. The last case has a separator that does not match: the id is
// still read, but the count is NaN.
describe('items of a text', () => {
  test.each<[string, (number | undefined)[][], string?, string?]>([
    [
      '1_5|2_1',
      [
        [1, 5],
        [2, 1],
      ],
    ],
    ['', []],
    ['0', []],
    ['0_0', []],
    [
      '1:5,2:1',
      [
        [1, 5],
        [2, 1],
      ],
      ',',
      ':',
    ],
    [
      '1|2',
      [
        [1, 1],
        [2, 1],
      ],
      '|',
      '',
    ],
    ['1:5', [[1, Number.NaN]]],
  ])('%j', (text, expected, idDeli, numDeli) => {
    expect(brief(ItemTool.splitAsItems(text, idDeli, numDeli))).toEqual(expected);
  });

  test('carry all their numbers, further fields and their rows', () => {
    const [item] = ItemTool.splitAsItems('2_100_1', '|', '_', null, { btBinding: 1 });
    expect(item).toMatchObject({ tplArgs: [2, 100, 1], btBinding: 1, equipInfo: { index: 3 } });
    // `toEqual` takes an undefined field for a missing one, so this says that the single item
    // equals the first one but for the binding.
    expect(ItemTool.splitAsItem('2_100_1')).toEqual({ ...item, btBinding: undefined });
    // A function in fourth place gets the numbers of each part, and its results stand in the list
    // instead of items: 9 + 1 and 8 + 2.
    const sum = (id: number, count: number) => id + count;
    expect(ItemTool.splitAsItems('9_1|8_2', '|', '_', sum)).toEqual([10, 10]);
  });

  test('have no rows while the tables do not know them', () => {
    const [known, unknown] = ItemTool.splitAsItems('1_5|99_1');
    expect([known!.baseInfo?.reqLev, unknown!.baseInfo]).toEqual([30, undefined]);
    expect(ItemTool.splitAsItem('99_1')).toEqual(unknown);
  });
});

test('the items of the server go on without those that the tables lack', () => {
  // Builds a new list on each call, because one of the two calls below changes the list it is
  // given.
  const list = () => [1, 99, 2].map((itemid) => ({ itemid, itemcount: 3 }));
  const kept = list();
  const changed = list();
  expect(brief(ItemTool.srv2Client(kept, true))).toEqual([
    [1, 3],
    [2, 3],
  ]);
  // With the flag the given list stays whole. Without it the same list comes back, shortened from
  // three to two.
  expect(kept).toEqual(list());
  expect(ItemTool.srv2Client(changed)).toBe(changed);
  expect(changed).toHaveLength(2);
});

// The expected values put the present at second 1000. An end at that very second is already over,
// an end of 0 never comes, and for an item without a limit the end does not matter.
test.each([
  ['limited, over now', 3, 1000, true],
  ['limited, over soon', 3, 1001, false],
  ['limited, never over', 3, 0, false],
  ['not limited', 1, 1, false],
])('an item that is %s', (_name, id, endtime, expired) => {
  const item = Object.assign(itemOf(id), { endtime });
  expect(ItemTool.expired(item)).toBe(expired);
  // The rest is in milliseconds and is also worked out for items that never expire: an end of 0
  // gives -1000000. It therefore cannot stand in for `expired`.
  expect(ItemTool.getRestExpireT(item)).toBe((endtime - 1000) * 1000);
});

test('who may use what', () => {
  // One short of the 30 that item 1 asks for, while item 2 asks for 0.
  ModelRoot.data.wealth.sv(6, 29);
  expect([ItemTool.available(itemOf(1)), ItemTool.available(itemOf(2))]).toEqual([false, true]);
  const fits = (id: number, roleClass: number) =>
    ItemTool.canEquipByRole(itemOf(id), { roleClass } as Role);
  // Item 3 fits nobody, as it has no equipment row.
  expect([fits(2, 1), fits(2, 0), fits(3, 1)]).toEqual([true, false, false]);
  // A required rebirth is told in place of the level; item 1 has none and shows its level.
  expect([ItemTool.getLevStr(itemOf(2)), ItemTool.getLevStr(itemOf(1))]).toEqual(['2转', '30级']);
});

test('attributes of a piece, its own and the further ones', () => {
  // The two lists go by position. Type 2 stands there twice and adds up to 5 + 6 = 11, and type 1
  // with its 0 is left out.
  const equip = { ...itemOf(2), arAffix: [2, 2, 3, 12, 1], arAffixAttr: [5, 6, 9, 8, 0] };
  expect(ItemTool.getAffixAttrD(equip)).toEqual({ 2: 11, 3: 9, 12: 8 });
  expect(ItemTool.getBaseAttrD(equip)).toEqual({ 1: 100, 2: 50, 3: 7 });
  const types = [1, 2, 3, 10, 11, 12, 13];
  // Type 2 gives 50 + 11 = 61, but type 3 stays at its own 7 in spite of the further 9. Type 11
  // gives its 4 here, though the base attributes above do not list it.
  expect(types.map((type) => ItemTool.getAttr(equip, type))).toEqual([100, 61, 7, 0, 4, 8, 0]);
  expect(ItemTool.cloneItem(equip, { dwCount: 4 })).toMatchObject({
    dwCount: 4,
    arAffix: [2, 2, 3, 12, 1],
  });
});

test('the ways to get an item, without those that are not known', () => {
  expect(ItemTool.getAccessList(itemOf(1)).map((way) => way.desc)).toEqual(['商店', '试炼']);
  expect(ItemTool.getAccessList(itemOf(2))).toEqual([]);
});

test('an item is used by its action or by the server', () => {
  const doAction = vi.fn();
  doors.doAction = doAction;
  vi.spyOn(currentHero, 'id', 'get').mockReturnValue(77);
  const box = itemOf(4);
  // Null and a record without rows must do nothing; only the box reaches the action, with its
  // panel number 12.
  for (const item of [null, { dwBaseId: 1 }, box]) ItemOper.useItem(item);
  // Panel number 1 leads to no action, so this item goes to the server like one without a panel.
  ItemOper.useItem({ ...itemOf(3), i64Id: 5 });
  // For equipment the order also carries the slot, 3 from its row, and the place of the given
  // role.
  ItemOper.useItem({ ...itemOf(2), i64Id: 6 }, { index: 1 } as Role);
  expect(doAction.mock.calls).toEqual([[12, box]]);
  expect(bench.orders.map(([, body]) => body)).toEqual([
    { i64Id: 5, opIndex: 0 },
    { i64Id: 6, opIndex: 1, index: 3 },
  ]);
  ItemOper.takeOffItem({ dwBaseId: 2, i64Id: 6 });
  expect(bench.sent).toEqual([{ code: '3.7', body: { itemid: 6, cardonlyid: 77 } }]);
});

test('kinds of items', () => {
  const item = (type: number, index = 0) =>
    ({ baseInfo: { type }, equipInfo: { index } }) as ItemRecord;
  // 11, 19 and 22 are among the kinds ruled out, and 99, which has no constant, passes as a prop.
  const props = [1, 2, 7, 11, 19, 20, 22, 23, 99].filter((type) => ItemType.isProp(item(type)));
  expect(props).toEqual([2, 7, 20, 23, 99]);
  // The piece has index 3, so only no filter and filter 4 let it through.
  const filters = [0, 1, 4, 5].filter((filter) => ItemType.isEquip(item(1, 3), filter));
  expect(filters).toEqual([0, 4]);
  expect([ItemType.isGem(item(23)), ItemType.isGem({ data: item(23) })]).toEqual([true, true]);
  expect([ItemType.isRune({ data: item(23) }), ItemType.inSPTab(item(22))]).toEqual([false, true]);
});

// After the quality come colour, name, square frame, big frame, head, ring and tip head, in the
// order of `looks` below. The rows cover no quality, both ends of the proper range, one above it
// and a number that is none.
test.each([
  [-1, '#fff5c2', '', '', 'icon.png', 'headicon1.png', '', ''],
  [0, '#50bc83', '绿色', 'icon1.png', 'icon1.png', 'headicon5.png', 'yicon1.png', 'lvse.png'],
  [4, '#fa5050', '红色', 'icon5.png', 'icon5.png', 'headicon2.png', 'yicon5.png', 'hongse.png'],
  [7, '#fa5050', '', 'icon5.png', '', 'headicon2.png', 'yicon5.png', ''],
  [Number.NaN, '#fff5c2', '', 'icon1.png', '', '', '', ''],
])('quality %i', (quality, ...expected) => {
  const { getColor, getName2, getGridBg, getBigGridBg, getHeadIcon, getRingQBg } = QualityType;
  const frames = [getGridBg, getBigGridBg, getHeadIcon, getRingQBg, QualityType.getTipsHeadRes];
  const looks = [getColor, getName2, ...frames];
  expect(looks.map((look) => look(quality))).toEqual(expected);
});

test('signs of camps and fits of classes', () => {
  // The flag numbers do not follow the camps: 4 has picture 5, and 5 has picture 4. Other values
  // give no picture.
  expect([4, 5, -1, 9].map(CardCamp.getFlagRes)).toEqual(['img_job5.png', 'img_job4.png', '', '']);
  // The pairs sit on both sides of a change of picture, between 5 and 6 and between 15 and 16.
  const stars = [5, 6, 15, 16].map(CardCamp.getResByStar);
  expect(stars).toEqual(['img_star.png', 'img_star1.png', 'img_star2.png', 'img_moon.png']);
  // 3 matches class 1 and class 2, on either side of the comparison, but these two do not match
  // each other.
  const fits = [
    [1, 3],
    [3, 2],
    [1, 2],
  ].map(([a, b]) => EquipType.jobEquals(a!, b!));
  expect(fits).toEqual([true, true, false]);
});
