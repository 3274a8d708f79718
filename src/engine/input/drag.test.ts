import { beforeEach, expect, test } from 'vitest';
import { frameLoop } from '../core/FrameLoop';
import { Sprite } from '../display/Sprite';
import { Stage } from '../display/Stage';
import { drag } from './drag';

let stage: Stage;
let map: Sprite;
let ends: number;

beforeEach(() => {
  stage = new Stage();
  map = stage.addChild(new Sprite()).size(1000, 100);
  ends = 0;
  map.on('dragEnd', null, () => ends++);
});

/** Frames of 16 ms in which the pointer moves on by the given step. */
function pull(frames: number, step: number): void {
  for (let i = 0; i < frames; i++) {
    stage.pointer.move(stage.pointer.x + step, 50);
    frameLoop.step(16);
  }
}

test('follows the pointer inside its area and raises every step', () => {
  stage.pointer.press(500, 50);
  drag.start(map, { area: { x: -100, y: 0, width: 100, height: -5 } });
  let steps = 0;
  map.on('dragMove', null, () => steps++);
  pull(3, -20);
  expect([map.x, map.y, steps]).toEqual([-60, 0, 3]);
  pull(5, -20);
  expect(map.x).toBe(-100);
  stage.pointer.release(stage.pointer.x, 50);
  expect(ends).toBe(1);
  pull(1, 30);
  expect(map.x).toBe(-100);
});

test('glides on after the release and comes back from beyond its area', () => {
  stage.pointer.press(500, 50);
  drag.start(map, {
    area: { x: -200, y: 0, width: 200, height: 0 },
    inertia: true,
    elastic: 50,
    backTime: 100,
  });
  pull(5, -25);
  let farthest = 0;
  map.on('dragMove', null, () => {
    farthest = Math.min(farthest, map.x);
  });
  // Owners let go on the same release that the drag hears itself.
  stage.once('up', null, () => drag.stop(map));
  stage.pointer.release(stage.pointer.x, 50);
  frameLoop.step(16);
  expect(map.x).toBeLessThan(-125);
  for (let i = 0; i < 200; i++) frameLoop.step(16);
  expect([map.x, farthest, ends]).toEqual([-200, -250, 1]);
});

test('caught on its way back, it stays with the finger', () => {
  stage.pointer.press(500, 50);
  drag.start(map, { area: { x: 0, y: 0, width: 0, height: 0 }, elastic: 50 });
  pull(2, -25);
  stage.pointer.release(450, 50);
  frameLoop.step(16);
  stage.pointer.press(450, 50);
  drag.start(map);
  const { x } = map;
  for (let i = 0; i < 30; i++) frameLoop.step(16);
  expect([map.x, ends]).toEqual([x, 1]);
});

test('goes on from where a listener puts the node, and ends when it leaves the stage', () => {
  stage.pointer.press(500, 50);
  drag.start(map);
  map.once('dragMove', null, () => map.pos(0, 0));
  pull(1, 40);
  expect(map.x).toBe(0);
  pull(1, 10);
  expect(map.x).toBe(10);
  map.removeSelf();
  expect(ends).toBe(1);
});

test('keeps the pointer to itself when asked to, until the release', () => {
  const other = stage.addChild(new Sprite()).pos(0, 100).size(700, 100);
  let over = 0;
  other.on('over', null, () => over++);
  stage.pointer.press(500, 50);
  drag.start(map, { exclusive: true });
  stage.pointer.move(500, 150);
  expect(over).toBe(0);
  stage.pointer.release(500, 150);
  stage.pointer.move(500, 151);
  expect(over).toBe(1);
});
