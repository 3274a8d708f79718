import { beforeEach, expect, test, vi } from 'vitest';
import { Box, create, type Sprite, stage, TextInput } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ScreenBench } from '#tests/ScreenBench';
import { UITools } from './UITools';

const bench = new ScreenBench();
bench.run(10);

let holder: Box;

beforeEach(() => {
  holder = create(Box).pos(100, 200);
  holder.size(206, 126);
});

const place = ({ x, y }: Sprite) => [Math.round(x), Math.round(y)];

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
