/*
 * Builds small layouts by the name of a cell class, gives the cells records and compares what
 * their controls then show. Many tests give one cell several records in turn, because cells are
 * reused and must not keep anything of the row before. The item and feature tables are filled once
 * for all tests, and the player is logged in anew before each. The grid is tested without a
 * layout, on plain sprites.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { box, create, custom, image, label, list, makeNode, parts, Sprite, stage } from '#engine';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { bandRow } from '#src/gamePlay/ui/kit/rankParts';
import { Logger } from '#src/vemo/tools/log/Logger';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { GridBase } from '../../grid/GridBase';
import { GameAction } from '../GameAction';
import { OthersManager } from '../OthersManager';
import type { AttrRecord } from './AttrCell';
import { GridBox, type GridRow } from './GridBox';

// Item 3 has no name; the names of 1 and 2 have five and six characters, on either side of what
// `shortName` leaves whole.
fillItems({ 3: {}, 1: { 物品名称_su8: '五个字的名' }, 2: { 物品名称_su8: '六个字的名字' } });
// Feature 5 opens at level 30, one above the level the player logs in with, so it is locked
// throughout.
fillTable(TplType.FUN_OPEN, { '功能ID|FuncID': 5, '开启等级|dwOpenLevel': 30 });
const bench = new ScreenBench({ othersManager: OthersManager, funcopenManager: FuncOpenManager });

beforeEach(() => {
  bench.logIn({ level: 29 });
});

test('a cell keeps the icon of an item, and changes or drops that of another', () => {
  const layout = custom(
    'IconGridNameCellL',
    {},
    { ctn: box({ width: 106, height: 106 }), name: label() },
  );
  const cell = makeNode(layout);
  const { ctn, name } = parts(cell, layout);
  // One cell goes through the same item with another count, then another item, then a record
  // without an id.
  const icons = [{ dwBaseId: 1 }, { dwBaseId: 1, dwCount: 3 }, { dwBaseId: 2 }, {}].map((item) => {
    cell.dataSource = item as { dwBaseId: number };
    return ctn.childOf(GridBase);
  });
  expect(icons[1]).toBe(icons[0]);
  expect(icons[2]).not.toBe(icons[0]);
  // The record without an id must leave neither the icon nor the name of item 2 behind.
  expect([ctn.numChildren, name.text]).toEqual([0, '']);
});

test.each([
  [1, '五个字的名'],
  [2, '六个字的...'],
  [99, ''],
])('item %i has room for %s', (dwBaseId, expected) => {
  const layout = custom('IconGridNameCell', {}, { ctn: box(), name: label() });
  const cell = makeNode(layout);
  // The nameless item comes first, so that the name is shown by a cell that has already had a
  // record.
  cell.dataSource = { dwBaseId: 3 };
  cell.dataSource = { dwBaseId };
  expect(parts(cell, layout).name.text).toBe(expected);
});

test('the way to an item says what is missing; a cell forgets it with the next row', () => {
  // The action is replaced, so the tap only records its call.
  const doAction = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
  const layout = custom(
    'GetItemCell',
    { width: 100, height: 50 },
    { textWay: label(), openDesc: label(), btnGoto: box() },
  );
  // The cell stands on the stage for the tap, and is taken off again at the end so that later
  // tests don't meet it.
  const cell = stage.addChild(makeNode(layout));
  const { openDesc, btnGoto } = parts(cell, layout);
  const shown = (funid: number, showBtn: number) => {
    cell.dataSource = { id: 7, desc: '', funid, showBtn, item: 203001 };
    // A hidden text counts as false, whatever it still contains.
    return [btnGoto.visible, openDesc.visible && openDesc.text];
  };
  // Level 29 is too low for feature 5, so the text takes the place of the button although
  // `showBtn` is 1.
  expect(shown(5, 1)).toEqual([false, '到达30级开启']);
  bench.tap(cell);
  // The record's `id` is the action, and its `item` goes along as `wanted`.
  expect(doAction).toHaveBeenCalledWith(7, { wanted: 203001 });
  // Watches the two rows that follow: `funid` 0 must pass without a fatal log, and `showBtn` alone
  // then decides on the button.
  const fatal = vi.spyOn(Logger.getMe(), 'fatal');
  expect(shown(0, 1)).toEqual([true, false]);
  expect(shown(0, 0)).toEqual([false, false]);
  expect(fatal).not.toHaveBeenCalled();
  cell.removeSelf();
});

describe('ranks', () => {
  const medal = 'ui/baseUI/mark_2nd.png';

  test.each([
    [2, [medal, false]],
    [4, ['', '4']],
    [0, ['', '未上榜']],
  ])('place %i', (index, expected) => {
    const layout = custom('RankBox', {}, { imgRank: image(), labRank: label() });
    const cell = makeNode(layout);
    cell.dataSource = { index };
    const { imgRank, labRank } = parts(cell, layout);
    // With a medal the number is hidden, which reads as false here; without one the picture's skin
    // is empty.
    expect([imgRank.skin, labRank.visible && labRank.text]).toEqual(expected);
  });

  // An empty description counts as none, so rank 5 shows its number; rank 0 without a description
  // falls back to the text for no rank.
  test.each([
    [2, undefined, [medal, false]],
    [5, '5-10', ['', '5-10']],
    [5, '', ['', '5']],
    [0, undefined, ['', '暂无排名']],
  ])('reward of place %i', (rank, rankDesc, expected) => {
    const layout = custom('RankRwdsCell', {}, { imgRank: image(), labRank: label(), rwds: list() });
    const cell = makeNode(layout);
    cell.dataSource = { rank, rankDesc, rwds: [1, 2] };
    const { imgRank, labRank, rwds } = parts(cell, layout);
    expect([imgRank.skin, labRank.visible && labRank.text]).toEqual(expected);
    expect(rwds.array).toEqual([1, 2]);
  });
});

test.each(['4 - 10', '101 - 250', '1001 - 10000', '暂无排名'])(
  'the places "%s" have room in their row',
  (rankDesc) => {
    // The layout comes from the kit instead of being made up here, so the width measured is the
    // one the kit gives the label.
    const layout = bandRow();
    const cell = makeNode(layout);
    cell.dataSource = { rank: 9, rankDesc, rwds: [] };
    const { labRank } = parts(cell, layout);
    expect(labRank.textWidth).toBeLessThanOrEqual(labRank.width);
  },
);

describe('an attribute', () => {
  const layout = custom(
    'AttrCell',
    {},
    {
      labAttr: label(),
      labAddAttr: label(),
      boxAddAttr: box({}, { labAddAttr: label() }),
    },
  );

  // The gain is the next value less the present one: 150 - 100 gives '+50'. The plus stands before
  // a loss too, hence '+-10', but the separate box shows only a rise, and not while observing.
  test.each<[Partial<AttrRecord>, unknown[]]>([
    [{}, ['生命 100', false, false]],
    [{ layout: true }, ['生\u3000\u3000命 100', false, false]],
    [{ nextValue: 150 }, ['生命 100', '+50', '50']],
    [{ nextValue: 150, isObserve: true }, ['生命 100', '+50', false]],
    [{ nextValue: 90 }, ['生命 100', '+-10', false]],
  ])('%j', (more, expected) => {
    const cell = makeNode(layout);
    cell.dataSource = { type: 1, value: 100, ...more };
    // `labAddAttr` occurs twice, on its own and inside the box, so the nodes are told apart by
    // their position.
    const [labAttr, added, rise] = cell.children as [Sprite, Sprite, Sprite];
    const textOf = (shown: Sprite, node = shown) =>
      shown.visible && (node as { text?: string }).text;
    expect([textOf(labAttr), textOf(added), textOf(rise, rise.childAt(0)!)]).toEqual(expected);
  });
});

test('an attribute without a colour of its own has that of the scene again', () => {
  const layout = custom('AttrCell', {}, { labAttr: label({ color: '#112233' }) });
  const cell = makeNode(layout);
  const { labAttr } = parts(cell, layout);
  // The red of the first record must not stay on when the second one brings no colour.
  const colors = ['#ff0000', undefined].map((color) => {
    cell.dataSource = { type: 1, value: 1, color };
    return labAttr.color;
  });
  expect(colors).toEqual(['#ff0000', '#112233']);
});

// Each child is 50 by 40, so columns are 60 apart and rows 40 + 10 = 50, or 20 with `SpaceY` at
// -20. In 'two rows' the last row has room for one but takes both children that are left.
test.each<[string, GridRow[], object, number[][]]>([
  [
    'one row',
    [{ num: 5 }],
    {},
    [
      [0, 0],
      [60, 0],
      [120, 0],
      [180, 0],
    ],
  ],
  [
    'from right to left',
    [{ num: 5, dir: 1 }],
    {},
    [
      [180, 0],
      [120, 0],
      [60, 0],
      [0, 0],
    ],
  ],
  [
    'two rows',
    [{ num: 2 }, { num: 1 }],
    { SpaceY: -20 },
    [
      [0, 0],
      [60, 0],
      [0, 20],
      [60, 20],
    ],
  ],
  [
    'upwards',
    [{ num: 3 }, { num: 3 }],
    { Top: false },
    [
      [0, 0],
      [60, 0],
      [120, 0],
      [0, -50],
    ],
  ],
])('a grid of %s', (_name, Cols, props, expected) => {
  const grid = Object.assign(create(GridBox), { Cols }, props);
  // The children are added out of order, so that places by order of adding would fail.
  const children = [2, 1, 4, 3].map((tag) => {
    const child = grid.addChild(new Sprite());
    child.size(50, 40).tag = String(tag);
    return child;
  });
  grid.layout();
  // The expected places are listed by tag, not by order of adding.
  children.sort((a, b) => Number(a.tag) - Number(b.tag));
  expect(children.map(({ x, y }) => [x, y])).toEqual(expected);
});
