import { beforeEach, expect, test } from 'vitest';
import { Box, create, type Sprite, stage } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { IconGrid } from '../grid/IconGrid';
import { ItemBox } from './ItemBox';
import { ItemIcons } from './ItemIcons';

const bench = new ScreenBench();
bench.run(10);
fillTable(TplType.ITEM, { 物品编号: 7, 物品图标: 'bun' }, { 物品编号: 8, 物品图标: 'cake' });
bench.logIn();

let holder: Box;

beforeEach(() => {
  bench.run(500);
  holder = create(Box).pos(100, 200);
  holder.size(206, 126);
});

const place = ({ x, y }: Sprite) => [Math.round(x), Math.round(y)];

test('a box holds one cell in its middle', () => {
  expect(ItemIcons.fillIcon2Ctn(7, holder, 5)).toBe(holder.childAt(0));
  const icon = ItemIcons.fillIcon2CtnL(8, holder)!;
  expect([holder.numChildren, ...place(icon)]).toEqual([1, 77, 37]);
  expect(ItemIcons.getItemIdFromApe(holder)).toBe(8);
  expect(ItemIcons.fillIcon2CtnCheck(holder, 8, 3)).toBe(icon);
  expect(ItemIcons.fillIcon2CtnCheck(holder, 7)).not.toBe(icon);
  expect([ItemIcons.fillIcon2Ctn(0, holder), holder.numChildren]).toEqual([null, 0]);
  expect([ItemIcons.removeIcon(holder), ItemIcons.getItemIdFromApe(holder)]).toEqual([null, 0]);
});

test('an item that the tables lack has a cell like the others', () => {
  const unknown = 99;
  const cells = [ItemIcons.fillIcon2Ctn(unknown, holder, 5), IconGrid.getItemGrid(unknown)];
  expect(cells.map((cell) => cell?.info.dwBaseId)).toEqual([unknown, unknown]);
  ItemIcons.flyIconApe2Ape(unknown, holder, holder);
});

test('a cell can lie right below what covers it', () => {
  const cover = holder.addChild(create(Box));
  ItemIcons.addIcon(holder, ItemIcons.getIconGrid(7), true);
  expect(holder.childAt(1)).toBe(cover);
});

test("a list's cell shows the item of its row", () => {
  const cell = create(ItemBox);
  cell.size(106, 106);
  cell.dataSource = { dwBaseId: 7 };
  cell.dataSource = { dwBaseId: 8 };
  expect([cell.numChildren, ItemIcons.getIconFromCtn(cell)?.info.dwBaseId]).toEqual([1, 8]);
  cell.dataSource = null;
  expect(cell.numChildren).toBe(0);
});

test('icons fly from box to box, from the middle to the middle', () => {
  stage.addChild(holder);
  const target = stage.addChild(create(Box).pos(400, 400));
  target.size(20, 20);
  ItemIcons.flyIconFromApe2Ape(holder, target);
  ItemIcons.fillIcon2Ctn(7, holder);
  ItemIcons.flyIconFromApes2Ape([holder, target], target);
  const flying = BRYRender.myAlert.children.filter((child) => child instanceof IconGrid);
  expect(flying.map(place)).toEqual([[203, 263]]);
  bench.run(500);
  expect([flying[0]!.parent, ...place(flying[0]!)]).toEqual([null, 410, 410]);
});

test('icons fly from the middle of the screen to a point', () => {
  ItemIcons.flyIconPos2Pos(7, null, { x: 5, y: 6 });
  const icon = BRYRender.myAlert.childOf(IconGrid)!;
  expect(place(icon)).toEqual([stage.width / 2, stage.height / 2]);
  bench.run(1000);
  expect([icon.parent, ...place(icon)]).toEqual([null, 5, 6]);
});
