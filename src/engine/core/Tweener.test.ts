import { beforeEach, expect, test, vi } from 'vitest';
import { Ease } from './Ease';
import { Timer } from './Timer';
import { Tweener } from './Tweener';

let timer: Timer;
let tweener: Tweener;

beforeEach(() => {
  timer = new Timer();
  tweener = new Tweener(timer);
});

function frame(elapsed: number): void {
  timer.update(elapsed);
  tweener.update();
}

test('writes each property once a step and ends with the exact value', () => {
  const written: number[] = [];
  const target = {
    get x() {
      return written.at(-1) ?? 1;
    },
    set x(value: number) {
      written.push(value);
    },
  };
  tweener.to(target, { x: 0.3 }, 100);
  for (let count = 0; count < 5; count++) frame(30);
  expect(written).toHaveLength(4);
  expect(written[0]).toBeCloseTo(0.79);
  expect(written[3]).toBe(0.3);
});

test('"to" starts from where the target is after the delay, "from" writes at once', () => {
  const [to, from] = [{ x: 0 }, { x: 50 }];
  tweener.to(to, { x: 100 }, 100, { delay: 100 });
  tweener.from(from, { x: 0 }, 100, { delay: 100 });
  expect(from.x).toBe(0);
  frame(50);
  to.x = 80;
  frame(50);
  frame(50);
  expect([to.x, from.x]).toEqual([90, 25]);
  frame(50);
  expect([to.x, from.x]).toEqual([100, 50]);
});

test('tweens of one target run together unless one replaces them', () => {
  const target = { x: 0, y: 0 };
  const end = vi.fn();
  tweener.to(target, { x: 100 }, 100, { end });
  tweener.to(target, { y: 100 }, 100);
  frame(50);
  expect(target).toEqual({ x: 50, y: 50 });
  tweener.to(target, { y: 0 }, 100, { replace: true });
  frame(50);
  frame(50);
  expect(target).toEqual({ x: 50, y: 0 });
  expect(end).not.toHaveBeenCalled();
});

test('an end call finds the tween gone and may start, clear or finish others', () => {
  const [target, other] = [{ x: 0 }, { x: 0 }];
  const log: string[] = [];
  const last = tweener.to(other, { x: 9 }, 500, { end: () => log.push('finished') });
  const tween = tweener.to(target, { x: 1 }, 10, {
    end: () => {
      log.push(`end ${tween.active}`);
      tweener.clearAll(target);
      tweener.to(target, { x: 2 }, 10, { end: () => log.push('second') });
      last.finish();
    },
  });
  tweener.to(target, {}, 10, { end: () => log.push('cleared, must not run') });
  frame(10);
  expect([target.x, other.x]).toEqual([1, 9]);
  frame(10);
  frame(500);
  expect(log).toEqual(['end false', 'finished', 'second']);
});

test.each([0, -1])('a chain of tweens of %s ms takes one frame each', (ms) => {
  let steps = 0;
  const walker = { x: 0 };
  const walk = () => {
    steps++;
    tweener.to(walker, { x: steps }, ms, { end: walk });
  };
  walk();
  expect(steps).toBe(1);
  for (let count = 0; count < 3; count++) frame(16);
  expect(steps).toBe(4);
});

test('a tween that a timer starts moves from the next frame on', () => {
  const target = { x: 0 };
  timer.once(10, null, () => tweener.to(target, { x: 1 }, 0));
  frame(10);
  expect(target.x).toBe(0);
  frame(1);
  expect(target.x).toBe(1);
});

test('finishing writes the end at once, clearing leaves all as it stands', () => {
  const [finished, cleared] = [{ x: 0 }, { x: 0 }];
  const end = vi.fn();
  const never = vi.fn();
  const tween = tweener.to(finished, { x: 10 }, 100, { delay: 50, end });
  const other = tweener.to(cleared, { x: 10 }, 100, { end: never });
  frame(40);
  tween.finish();
  tween.finish();
  other.clear();
  other.finish();
  frame(200);
  expect([finished.x, cleared.x]).toEqual([10, 4]);
  expect(end).toHaveBeenCalledOnce();
  expect(never).not.toHaveBeenCalled();
});

test('empty values are a delayed call that dies with its target', () => {
  const [kept, dropped] = [{}, {}];
  const end = vi.fn();
  const never = vi.fn();
  tweener.to(kept, {}, 0, { delay: 100, end });
  tweener.to(dropped, {}, 0, { delay: 100, end: never });
  frame(99);
  tweener.clearAll(dropped);
  timer.clearAll(kept);
  expect(end).not.toHaveBeenCalled();
  frame(1);
  expect(end).toHaveBeenCalledOnce();
  expect(never).not.toHaveBeenCalled();
});

test('nothing moves while the timer stands still', () => {
  const target = { x: 0 };
  tweener.to(target, { x: 1 }, 0);
  timer.scale = 0;
  frame(100);
  expect(target.x).toBe(0);
  timer.scale = 4;
  frame(1);
  expect(target.x).toBe(1);
});

test.each(Object.entries(Ease))('%s leads from 0 to 1', (_name, ease) => {
  expect(ease(0)).toBeCloseTo(0);
  expect(ease(1)).toBeCloseTo(1);
});
