import { beforeEach, expect, test } from 'vitest';
import { Box, type Sprite } from '#engine';
import { ScreenBench } from '#tests/ScreenBench';
import { LittleFairy } from './LittleFairy';
import { SysTipBubble } from './SysTipBubble';

const bench = new ScreenBench();
const layer = bench.layers.getTips();
const target = new Box().size(100, 60);

beforeEach(() => {
  LittleFairy.getMe().hide();
  SysTipBubble.getMe().closeTip();
  layer.addChild(target).pos(200, 300);
});

const placeOf = ({ x, y }: Sprite) => [Math.round(x), Math.round(y)];

test('the finger flies to its target and stays with it', () => {
  const fairy = LittleFairy.getMe();
  fairy.hilightTarget(layer, target, 5, 10);
  expect(placeOf(fairy)).toEqual([375, 667]);
  bench.run(520);
  expect(placeOf(fairy)).toEqual([255, 340]);
  target.pos(300, 400);
  bench.run(20);
  expect(placeOf(fairy)).toEqual([355, 440]);
  target.removeSelf();
  fairy.hilightTarget(layer, target, 0, 0);
  bench.run(600);
  expect(placeOf(fairy)).toEqual([355, 440]);
});

test('on its way to the next target it forgets the last one', () => {
  const fairy = LittleFairy.getMe();
  const next = layer.addChild(new Box()).pos(600, 300);
  fairy.hilightTarget(layer, target, 0, 0);
  bench.run(700);
  fairy.hilightTarget(layer, next, 0, 0);
  bench.run(260);
  expect(fairy.x).toBeGreaterThan(400);
  expect(fairy.x).toBeLessThan(500);
});

test('a target that moves meanwhile is met without a jump', () => {
  const fairy = LittleFairy.getMe();
  fairy.hilightTarget(layer, target, 0, 0);
  bench.run(250);
  target.pos(400, 300);
  bench.run(240);
  expect(fairy.x).toBeCloseTo(450, -1);
});

test('a screen that is thrown away does not take the finger from the others', () => {
  const screen = layer.addChild(new Box());
  LittleFairy.getMe().hilightTarget(screen, target, 0, 0);
  screen.destroy();
  LittleFairy.getMe().hilightTarget(layer, target, 0, 0);
  bench.run(600);
  expect(LittleFairy.getMe().stage).not.toBeNull();
});

// Without its picture the mouth has no height.
test.each([
  ['below', 0, [250, 360], [250, 370], [0.5, 0]],
  ['left of', 1, [200, 330], [190, 330], [1, 0.5]],
  ['above', 2, [250, 300], [250, 290], [0.5, 1]],
  ['right of', 3, [300, 330], [310, 330], [0, 0.5]],
])('a bubble stands %s its target, bobs away from it and goes', (_, dir, place, away, anchor) => {
  const bubble = SysTipBubble.getMe();
  bubble.tip(layer, target, '一句提示', dir);
  expect(placeOf(bubble)).toEqual(place);
  expect([bubble.anchorX, bubble.anchorY]).toEqual(anchor);
  bench.run(510);
  expect(placeOf(bubble)).toEqual(away);
  bench.run(3500);
  expect(bubble.parent).toBeNull();
});
