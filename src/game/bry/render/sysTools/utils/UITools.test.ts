import { beforeEach, expect, test, vi } from 'vitest';
import { Box, create, type Sprite, stage, TextInput } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { IconGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/IconGrid';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { ItemBox } from '../comp/ItemBox';
import { UITools } from './UITools';

const bench = new ScreenBench();
bench.run(10);
fillTable(TplType.ITEM, { 物品编号: 7, 物品图标: 'bun' }, { 物品编号: 8, 物品图标: 'cake' });
bench.logIn();

let holder: Box;

beforeEach(() => {
  holder = create(Box).pos(100, 200);
  holder.size(206, 126);
});

const place = ({ x, y }: Sprite) => [Math.round(x), Math.round(y)];

test('a box holds one cell in its middle', () => {
  expect(UITools.fillIcon2Ctn(7, holder, 5)).toBe(holder.childAt(0));
  const icon = UITools.fillIcon2Ctn(8, holder, 1, 52, 52)!;
  expect([holder.numChildren, ...place(icon)]).toEqual([1, 77, 37]);
  expect(UITools.getItemIdFromApe(holder)).toBe(8);
  expect(UITools.fillIcon2CtnCheck(holder, 8, 3)).toBe(icon);
  expect(UITools.fillIcon2CtnCheck(holder, 7)).not.toBe(icon);
  expect([UITools.fillIcon2Ctn(0, holder), holder.numChildren]).toEqual([null, 0]);
  expect([UITools.removeIcon(holder), UITools.getItemIdFromApe(holder)]).toEqual([null, 0]);
});

test('an item that the tables lack has a cell like the others', () => {
  const unknown = 99;
  const cells = [
    UITools.fillIcon2Ctn(unknown, holder, 5),
    IconGrid.getItemGrid(unknown),
    IconGrid.getItemGridL(unknown),
  ];
  expect(cells.map((cell) => cell?.info.dwBaseId)).toEqual([unknown, unknown, unknown]);
  UITools.flyIconApe2Ape(unknown, holder, holder);
});

test('a cell can lie right below what covers it', () => {
  const cover = holder.addChild(create(Box));
  UITools.addIcon(holder, UITools.getIconGrid(7), true);
  expect(holder.childAt(1)).toBe(cover);
});

test("a list's cell shows the item of its row", () => {
  const cell = create(ItemBox);
  cell.size(106, 106);
  cell.dataSource = { dwBaseId: 7 };
  cell.dataSource = { dwBaseId: 8 };
  expect([cell.numChildren, UITools.getIconFromCtn(cell)?.info.dwBaseId]).toEqual([1, 8]);
  cell.dataSource = null;
  expect(cell.numChildren).toBe(0);
});

test('a display changes its layer without moving on the screen', () => {
  const icon = holder.addChild(create(Box).pos(5, 6));
  stage.addChild(holder);
  UITools.changeLayer(icon, BRYRender.myAlert);
  expect([icon.parent, ...place(icon)]).toEqual([BRYRender.myAlert, 105, 206]);
  icon.removeSelf();
  UITools.changeLayer(icon, holder);
  expect(icon.parent).toBeNull();
});

test.each([
  [false, [105, 206], [203, 204]],
  [true, [203, 204], [105, 206]],
])('a display flies to another one and is gone (backwards: %s)', (back, start, end) => {
  stage.addChild(holder);
  const icon = holder.addChild(create(Box).pos(5, 6));
  const target = stage.addChild(create(Box).pos(200, 200));
  const done = vi.fn();
  UITools.flyDis2(icon, target, stage, null, { x: 3, y: 4 }, done, back);
  expect(place(icon)).toEqual(start);
  bench.run(490);
  expect([done.mock.calls.length, icon.parent]).toEqual([0, stage]);
  bench.run(10);
  expect([done.mock.calls.length, icon.parent, ...place(icon)]).toEqual([1, null, ...end]);
});

test('icons fly from box to box, from the middle to the middle', () => {
  stage.addChild(holder);
  const target = stage.addChild(create(Box).pos(400, 400));
  target.size(20, 20);
  UITools.flyIconFromApe2Ape(holder, target);
  UITools.fillIcon2Ctn(7, holder);
  UITools.flyIconFromApes2Ape([holder, target], target);
  const flying = BRYRender.myAlert.children.filter((child) => child instanceof IconGrid);
  expect(flying.map(place)).toEqual([[203, 263]]);
  bench.run(500);
  expect([flying[0]!.parent, ...place(flying[0]!)]).toEqual([null, 410, 410]);
});

test('one hand a display, until it is taken away', () => {
  UITools.addGuideHand(holder);
  UITools.addGuideHand(holder, null, 1, 2);
  expect(holder.children.map(place)).toEqual([[103, 63]]);
  UITools.removeGuideHand(holder);
  UITools.removeGuideHand(holder);
  expect(holder.numChildren).toBe(0);
});

test('a hint shows in an empty field that nobody writes in', () => {
  const input = create(TextInput);
  const tip = create(Box);
  const focus = vi.spyOn(input, 'focus', 'get').mockReturnValue(false);
  UITools.bindInputTip(input, tip);
  const seen = [];
  for (const [type, focused, text] of [
    ['focus', true, ''],
    ['input', true, 'a'],
    ['blur', false, 'a'],
    ['blur', false, ''],
  ] as const) {
    focus.mockReturnValue(focused);
    input.text = text;
    input.event(type);
    seen.push(tip.visible);
  }
  expect(seen).toEqual([false, false, false, true]);
});

test('a success rises to the place where the image rests, however often', () => {
  UITools.showRefSucEff(holder);
  bench.run(300);
  UITools.showRefSucEff(holder);
  expect([holder.y, holder.alpha]).toEqual([215, 1]);
  bench.run(600);
  expect([holder.y, holder.alpha]).toEqual([200, 0]);
});
