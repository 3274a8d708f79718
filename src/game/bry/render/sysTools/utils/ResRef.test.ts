/*
 * Replaces the clock's source with a counter and overrides `disposeRes` to record names, so the
 * release delay can be checked without waiting or loading. `later` moves the time, runs a frame
 * and then asks for the release.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, frameLoop } from '#engine';
import { ResRef } from './ResRef';

let time = 0;
let disposed: string[] = [];
clock.source = () => time;

class Kept extends ResRef {
  override disposeRes(): void {
    disposed.push(this.resName);
  }
}

/** Seconds later the start-up asks who can go. */
function later(seconds: number): void {
  time += seconds * 1000;
  frameLoop.frame();
  ResRef.updateRef();
}

beforeEach(() => {
  disposed = [];
});

test('goes more than 180 seconds after the last referrer', () => {
  const ref = new Kept('a');
  const [one, two] = [{}, {}];
  // Adding `one` twice counts once, and null is ignored.
  for (const refer of [one, one, two, null]) ref.checkAddRef(refer);
  expect(ref.refNum).toBe(2);
  ref.checkDelRef(one);
  ref.checkDelRef({});
  // However long it takes, the reference from `two` keeps the resource.
  later(500);
  expect(disposed).toEqual([]);
  ref.checkDelRef(two);
  // Exactly 180 seconds are not enough; one millisecond more is.
  later(180);
  expect(disposed).toEqual([]);
  later(0.001);
  later(500);
  expect(disposed).toEqual(['a']);
});

test('a referrer that comes back starts the wait anew', () => {
  const [first, second] = [new Kept('first'), new Kept('second')];
  const refer = {};
  for (const ref of [first, second]) {
    ref.checkAddRef(refer);
    ref.checkDelRef(refer);
  }
  later(100);
  first.checkAddRef(refer);
  first.checkDelRef(refer);
  later(100);
  // `second` has waited 200 seconds, `first` 100 since it was left again.
  expect(disposed).toEqual(['second']);
  later(100);
  expect(disposed).toEqual(['second', 'first']);
});
