/*
 * Checks what an item cell draws and how it reacts to new records, locks, taps and cool-downs.
 * Small item, equipment and fragment tables feed the cells, and look turns a cell's tree into a
 * string of picture names and texts that the tests compare. Tests that depend on time or on being
 * displayed put the cell on the stage and move the bench forward.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { create, Label, type Sprite, stage } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { FragmentTpl } from '../bags/FragmentTpl';
import { BagGrid } from './BagGrid';
import { IconGrid } from './IconGrid';
import { StarRow } from './StarRow';

const bench = new ScreenBench();
for (const file of ['art_lock.png', 'upjiantou.png']) bench.files[`ui/baseUI/${file}`] = '';

TplBase.registerTpl(TplType.FRAGMENT, FragmentTpl);

/**
 * Builds a raw item row under the column names of the table. The extra columns are spread last, so
 * they replace defaults, as 阵营: 4 does for the hero fragment.
 */
const row = (id: number, type: number, icon: string, 道具品质: number, more = {}) => ({
  物品编号: id,
  类型: type,
  物品图标: icon,
  道具品质,
  等级需求: 0,
  限时时间: 0,
  阵营: -1,
  是否碎片道具: 0,
  ...more,
});
const equip = (id: number, 装备部位: number, 需求职业: number, 星级: string, 评分: number) => ({
  物品编号: id,
  属性: '',
  装备部位,
  需求职业,
  星级,
  评分,
});

const [potion, sword, plainSword, fragment, wine, shard] = [1, 2, 3, 4, 5, 6] as const;
fillTable(
  TplType.ITEM,
  row(potion, 2, 'potion', 1),
  row(sword, 1, 'sword1', 4),
  row(plainSword, 1, 'sword2', 0),
  row(fragment, 19, '1101', 3, { 阵营: 4 }),
  row(wine, 2, 'wine', 2, { 限时时间: 7, 等级需求: 20 }),
  row(shard, 2, 'shard', 9, { 是否碎片道具: 1 }),
);
// The sword's 3 stars and class 1 appear below as three star pictures and fashi.png; class 3 of
// the plain sword yields no class mark.
fillTable(TplType.EQUIP, equip(sword, 0, 1, '3', 500), equip(plainSword, 0, 3, '', 100));
fillTable(TplType.FRAGMENT, { 碎片ID: fragment, 星级: 5 });

/** The pictures in a cell from the lowest to the topmost one, then its texts. */
function look(grid: Sprite): string {
  // Looks at each node's own flag, so a visible child of a hidden parent would still be listed.
  const parts = subtree(grid).filter((node) => node.visible);
  const pictures = parts.filter((node) => node instanceof IconApe).map((node) => node.resID);
  const texts = parts.filter((node) => node instanceof Label).map((node) => node.text);
  return [...pictures, ...texts].filter((part) => part !== '').join(' ');
}

function subtree(node: Sprite): Sprite[] {
  // A parent comes before its children and these in their order, which is the order of drawing
  // that look relies on.
  return [node, ...node.children.flatMap(subtree)];
}

const cell = (item: ItemRecord) => IconGrid.getGridByItem(item);

beforeEach(() => {
  bench.logIn();
});

const star = 'img_star.png';

// The frame's number is the quality plus one: quality 1 gives icon2.png, while 9 stops at
// icon5.png and an unknown item falls back to icon1.png. A count of 1 is not written, and 123,456
// is shortened to 12万.
test.each<[string, ItemRecord, string]>([
  ['one', { dwBaseId: potion, dwCount: 1 }, 'icon2.png potion.png'],
  ['many', { dwBaseId: potion, dwCount: 123_456 }, 'icon2.png potion.png 12万'],
  ['none yet', { dwBaseId: potion, dwCount: 0, showsCount: true }, 'icon2.png potion.png 0'],
  [
    'equipment',
    { dwBaseId: sword, dwGrade: 7 },
    `icon5.png sword1.png ${star} ${star} ${star} fashi.png +7`,
  ],
  ['for all', { dwBaseId: plainSword, btBinding: 1 }, 'icon1.png sword2.png art_lock.png'],
  [
    'hero fragment',
    { dwBaseId: fragment, dwCount: 50 },
    `icon4.png 1101.png ${star} ${star} ${star} ${star} ${star} head_job5.png 50`,
  ],
  ['limited', { dwBaseId: wine, endtime: 2000 }, 'icon3.png wine.png tx_xian.png'],
  ['fragment', { dwBaseId: shard }, 'icon5.png shard.png suipian.png'],
  ['without frame', { dwBaseId: potion, blockQBg: true }, 'potion.png'],
  ['unknown', { dwBaseId: 99, dwCount: 2 }, 'icon1.png 2'],
])('%s', (_name, item, expected) => {
  // These two cells first show a count, a grade, a lock or stars, then receive the tested record.
  // They must end up like a new cell, which proves that no mark of an earlier record stays behind.
  const marked = cell({ dwBaseId: shard, dwCount: 7, dwGrade: 1, btBinding: 1 });
  const starred = cell({ dwBaseId: sword });
  marked.info = item;
  starred.info = item;
  for (const grid of [cell(item), marked, starred]) {
    // Sorting leaves the layers out of this comparison but still counts repeated stars.
    expect(look(grid).split(' ').sort()).toEqual(expected.split(' ').sort());
  }
});

test('a count stands above the stars', () => {
  const parts = subtree(cell({ dwBaseId: fragment, dwCount: 50 }));
  const count = parts.find((part) => part instanceof Label)!;
  const stars = parts.find((part) => part instanceof StarRow)!;
  // The row's y is taken as its lower edge, so its top is y minus height, and the label must end
  // there or higher.
  expect(count.y + count.height).toBeLessThanOrEqual(stars.y - stars.height);
});

test('the frame lies at the bottom, marks above the icon; places follow the size', () => {
  const grid = IconGrid.getGridLByItem({ dwBaseId: sword, btBinding: 1, dwCount: 2 });
  const names = look(grid).split(' ');
  expect(names.slice(0, 2)).toEqual(['icon5.png', 'sword1.png']);
  const { model } = grid;
  // A side of 52 gives these numbers: 0.85 * 52 is 44.2, rounded up to 45, and half of the
  // remaining 7 is rounded down to 3. A side of 106 would give 91 and 7.
  expect([model.x, model.y, model.width, model.height]).toEqual([3, 3, 45, 45]);
  expect([model.x, model.width]).not.toEqual([
    cell(grid.info).model.x,
    cell(grid.info).model.width,
  ]);
});

test('a ring, an icon of its own, and a cell that hides counts', () => {
  const item = { dwBaseId: potion, dwCount: 9 };
  // The text 'other' takes the place of the record's icon, hence other.png instead of potion.png;
  // the count of 9 must not appear.
  const grid = create(IconGrid, item, 106, 106, 'other', false, false, true, true);
  expect(look(grid)).toBe('yicon2.png other.png');
});

test('a dropped frame stays dropped; the same record is not shown again', () => {
  const grid = cell({ dwBaseId: potion, blockQBg: true });
  const item: ItemRecord = { dwBaseId: potion, dwCount: 2 };
  grid.info = item;
  item.dwCount = 3;
  // The setter returns early for the same object, so the changed count stays unseen until
  // infoUpdate is called.
  grid.info = item;
  expect(look(grid)).toBe('potion.png 2');
  grid.infoUpdate();
  expect(look(grid)).toBe('potion.png 3');
  // A count of 1 removes the text, and the frame that the first record blocked has not come back.
  grid.updateCount(1);
  expect(look(grid)).toBe('potion.png');
});

test('an expired item locks its cell, beside others who lock it', () => {
  const grid = cell({ dwBaseId: wine, endtime: 1000 });
  const shop = {};
  expect([grid.isLocked, grid.filters?.length]).toEqual([true, 1]);
  // The shop holds no lock yet, so this withdrawal must change nothing; the lock of the expired
  // item stays.
  grid.setLockState(false, shop);
  grid.setLockState(true, shop);
  // The new record ends the lock that came from expiry, but the shop's own lock still keeps the
  // cell grey.
  grid.info = { dwBaseId: potion };
  expect([grid.isLocked, grid.filters?.length]).toEqual([true, 1]);
  grid.setLockState(false, shop);
  expect([grid.isLocked, grid.filters]).toEqual([false, null]);
});

test('a shown cell finds out what is better than the worn piece, and what is of use', async () => {
  const mage = { equipment: { indexItems: {} as Record<number, ItemRecord> } };
  const grid = stage.addChild(cell({ dwBaseId: sword }));
  // No class is known yet, so time alone must not bring the arrow.
  bench.run(250);
  expect(look(grid)).not.toContain('upjiantou');
  // Class 1 is the one that the sword requires, and it wears nothing so far, so any sword for it
  // is an improvement.
  Object.assign(ModelRoot.data.classes, { 1: mage });
  await bench.until(() => look(grid).includes('upjiantou'));
  // Slot 0 is the sword's own. With an equal sword worn there, the arrow has to vanish.
  mage.equipment.indexItems[0] = cell({ dwBaseId: sword }).info;
  bench.run(200);
  expect(look(grid)).not.toContain('upjiantou');
  // Wine requires level 20, which makes it useless for now.
  grid.info = { dwBaseId: wine };
  bench.run(200);
  expect(grid.available).toBe(false);
  grid.removeSelf();
  // The cell has left the stage, so it must not check again; available keeps its value although
  // the wealth has changed.
  ModelRoot.data.wealth.sv(6, 20);
  bench.run(400);
  expect(grid.available).toBe(false);
});

test('a tap explains the item and goes no further, unless the cell leaves it to others', () => {
  const showItemTip = vi.fn();
  doors.showItemTip = showItemTip;
  const behind = vi.fn();
  // Hears the clicks that a cell lets through to the stage.
  stage.on('click', null, behind);
  const item = { dwBaseId: potion };
  const idle = cell(item);
  // Must follow creation, since setUp switches clicks on; the setter then takes both listeners off
  // again.
  idle.canOperate = false;
  for (const grid of [cell(item), create(BagGrid, item), idle]) {
    stage.addChild(grid);
    bench.tapAt(grid);
    // The next cell is put at the same place, so the tapped one has to go first.
    grid.removeSelf();
  }
  stage.off('click', null, behind);
  expect(showItemTip.mock.calls).toEqual([[item]]);
  // The bag cell, whose handler is empty, and the idle cell let the click pass; the plain cell
  // explains the item and stops it.
  expect(behind).toHaveBeenCalledTimes(2);
});

test('a cool-down covers the cell until it is over', () => {
  const grid = create(BagGrid, { dwBaseId: potion, lastCDTime: 0, dwRestCDTime: 0 });
  stage.addChild(grid);
  const parts = grid.numChildren;
  grid.checkCD();
  // With both times 0 the clock is not before the end, so checkCD adds no shade.
  expect(grid.numChildren).toBe(parts);
  grid.startColdMe(1000);
  bench.run(400);
  expect(grid.getColdTime()).toBeCloseTo(0.6);
  // The shade is a child of the cell itself, not of the static root, and therefore shows in
  // numChildren.
  expect(grid.numChildren).toBe(parts + 1);
  bench.run(700);
  // After 1100 of 1000 milliseconds the rest is held at 0, and drawCold has removed the shade and
  // stopped its frame loop.
  expect([grid.getColdTime(), grid.numChildren]).toEqual([0, parts]);
  grid.removeSelf();
});
