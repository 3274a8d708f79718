/*
 * Steps the engine's frame loop by hand to check shakes, endless tweens and the shared blinking at
 * exact times. `run` advances in steps of 10 ms, so expected values are those of a step and not of
 * real time.
 */
import { expect, test } from 'vitest';
import { Box, create, frameLoop, stage, tweener } from '#engine';
import { KQBling } from './KQBling';
import { KQTween } from './KQTween';

function run(ms: number): void {
  for (let left = ms; left > 0; left -= 10) frameLoop.step(10);
}

const x = ({ x }: { x: number }) => Math.round(x);

test('a shake comes back to its place, also when another one cuts it off', () => {
  const box = create(Box).pos(50, 50);
  KQTween.shake(box, 0, 40, 300);
  // The push takes a tenth of the 300 ms, so after 30 ms the box is at its furthest point, 50 +
  // 40.
  run(30);
  expect(box.y).toBe(90);
  // Starting a second shake first puts the box back, so its resting place is 50, 50 again and not
  // the pushed position.
  KQTween.shake(box, 10, 0, 300);
  expect([box.x, box.y]).toEqual([50, 50]);
  run(100);
  KQTween.stopShake(box);
  expect([box.x, box.y]).toEqual([50, 50]);
  KQTween.shake(box, 0, 40, 300);
  run(300);
  expect([box.x, box.y]).toEqual([50, 50]);
  // The finished shake has removed its record, so `stopShake` must leave this new position alone.
  box.pos(0, 0);
  KQTween.stopShake(box);
  expect(box.y).toBe(0);
});

test('a way to and fro, and one that always begins anew, until the tweens are cleared', () => {
  const [pendulum, wheel] = [create(Box), create(Box)];
  KQTween.to(pendulum, { x: 100 }, 100);
  KQTween.to(wheel, { x: 100 }, 100, undefined, undefined, true, 50, true);
  const ways: number[][] = [];
  for (let step = 0; step < 8; step++) {
    run(50);
    ways.push([x(pendulum), x(wheel)]);
  }
  expect(ways.map(([there]) => there)).toEqual([50, 100, 50, 0, 50, 100, 50, 0]);
  // A round of the wheel is 50 ms of delay and 100 ms of movement. At 150 ms it reaches 100 and
  // jumps to 0 at once, so 100 does not show up here.
  expect(ways.map(([, there]) => there)).toEqual([0, 50, 0, 0, 50, 0, 0, 50]);
  for (const box of [pendulum, wheel]) tweener.clearAll(box);
  run(30);
  expect([x(pendulum), x(wheel)]).toEqual([0, 50]);
});

test('all blink together, in the time of the first', () => {
  const [first, late, hidden] = [create(Box), create(Box), create(Box)];
  for (const box of [first, late]) stage.addChild(box);
  KQBling.register(first, 100);
  KQBling.register(hidden);
  run(40);
  KQBling.register(late, 900);
  run(20);
  // After 60 of 100 ms the value is that of 50 ms: the displays follow the shared alpha one step
  // late. `hidden` is not on the stage and keeps 1.
  expect(first.alpha).toBeCloseTo(0.5);
  expect([late.alpha, hidden.alpha]).toEqual([first.alpha, 1]);
  run(90);
  expect(late.alpha).toBeCloseTo(0.4);
  KQBling.unregister(late);
  run(20);
  expect(late.alpha).toBe(1);
});
