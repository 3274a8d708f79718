/*
 * Checks which calls a `Timer` makes, in which order and at what timer time. Each test gets a new
 * timer and log, asks for calls on `x`, `y` or objects of its own, and moves time only through
 * `update`, so the results do not depend on real time. Equal method names on two callers show that
 * a call is known by both together.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setErrorSink } from './errors';
import { Timer } from './Timer';

/** Notes its calls in one list that all callers of a test share. */
class Caller {
  constructor(
    private readonly name: string,
    private readonly log: string[],
  ) {}

  a(text = ''): void {
    this.log.push(`${this.name}.a${text}`);
  }

  b(text = ''): void {
    this.log.push(`${this.name}.b${text}`);
  }
}

let timer: Timer;
let log: string[];
let x: Caller;
let y: Caller;

beforeEach(() => {
  timer = new Timer();
  log = [];
  x = new Caller('x', log);
  y = new Caller('y', log);
});

// Calls 1 and 2 are each replaced by the next request, across loop, frames and delay; 4 and 5 pass
// `false` and so leave 3 pending.
test('one pending call for each caller and method, of whatever kind, unless kept side by side', () => {
  timer.loop(10, x, x.a, ['1']);
  timer.frameOnce(1, x, x.a, ['2']);
  timer.once(10, x, x.a, ['3']);
  timer.once(10, x, x.b);
  timer.once(10, y, y.a);
  timer.once(10, x, x.a, ['4'], false);
  timer.once(10, x, x.a, ['5'], false);
  timer.update(10);
  expect(log).toEqual(['x.a3', 'x.b', 'y.a', 'x.a4', 'x.a5']);
});

test('due calls run by their time, then in the order of asking', () => {
  timer.once(30, x, x.a);
  timer.once(20, y, y.b);
  timer.once(20, y, y.a);
  // At 100 the calls for 20 are 80 late and the one for 30 is 70 late; the latest goes first, and
  // the stable sort keeps equals in the order of asking.
  timer.update(100);
  expect(log).toEqual(['y.b', 'y.a', 'x.a']);
});

test('clearing stops calls that are due later in the same frame', () => {
  const clearer = {
    all: () => timer.clearAll(x),
    one: () => timer.clear(y, y.a),
    itself: () => timer.clear(clearer, clearer.itself),
  };
  // The spy must be in place before `loop` reads `clearer.itself`: a call is found by its method,
  // and `itself` looks up the spy when it clears.
  const itself = vi.spyOn(clearer, 'itself');
  timer.once(1, clearer, clearer.all);
  timer.once(1, clearer, clearer.one);
  timer.loop(1, clearer, clearer.itself);
  timer.once(2, x, x.a);
  timer.once(2, x, x.b);
  timer.once(2, y, y.a, [], false);
  timer.once(2, y, y.a, [], false);
  timer.once(2, y, y.b);
  timer.update(5);
  timer.update(5);
  expect(log).toEqual(['y.b']);
  expect(itself).toHaveBeenCalledOnce();
});

// NaN takes this path because `delay > 0` is false for it; the pending 'old' is cleared first.
test.each([0, -5, Number.NaN])('a delay of %s runs before the call returns', (delay) => {
  timer.once(1, x, x.a, ['old']);
  timer.once(delay, x, x.a, ['now']);
  expect(log).toEqual(['x.anow']);
  timer.update(10);
  expect(log).toHaveLength(1);
});

test('what a callback asks for counts from the present time and waits for a later frame', () => {
  const chain = {
    next(): void {
      log.push(String(timer.now));
      // Due at the present time plus 1, yet `update` has already picked this frame's calls, so it
      // runs at the next update, 50 later.
      timer.once(1, chain, chain.next);
    },
    hop(): void {
      log.push('hop');
      timer.frameOnce(1, chain, chain.hop);
    },
  };
  const start = timer.now;
  timer.once(1, chain, chain.next);
  timer.frameOnce(1, chain, chain.hop);
  timer.update(50);
  timer.update(50);
  expect(log).toEqual([String(start + 50), 'hop', String(start + 100), 'hop']);
});

test.each([
  { scale: 0, calls: [] },
  { scale: 1, calls: ['y.a', 'x.b'] },
  { scale: 4, calls: ['x.a', 'y.a', 'x.a', 'x.b'] },
])('at scale $scale time grows by it, and a frame stays a frame', ({ scale, calls }) => {
  timer.scale = scale;
  // At scale 4 each update adds 400, so the loop runs in both; at scale 1 the time gets only to
  // 200.
  timer.loop(400, x, x.a);
  timer.frameOnce(1, y, y.a);
  timer.frameOnce(2, x, x.b);
  timer.update(100);
  timer.update(100);
  expect(log).toEqual(calls);
  expect(timer.delta).toBe(100 * scale);
});

test('a loop keeps its phase over uneven frames and drops what a long one missed', () => {
  const times: number[] = [];
  const start = timer.now;
  const looper = { tick: () => times.push(timer.now - start) };
  timer.loop(100, looper, looper.tick);
  // The sums are 99, 106, 201, 10,250, 10,299, 10,300 and 10,400. At 10,250 the call due at 300
  // runs once, 99 missed ones are skipped, and the next is due at 10,300.
  for (const elapsed of [99, 7, 95, 10_049, 49, 1, 100]) timer.update(elapsed);
  expect(times).toEqual([106, 201, 10_250, 10_300, 10_400]);
});

test('a failing call is reported and the others still run', () => {
  const errors = vi.fn();
  setErrorSink(errors);
  const bad = {
    fail() {
      throw new Error('bad');
    },
  };
  // This one fails inside `once` itself, which reports the error instead of throwing it here; the
  // next fails in `update`.
  timer.once(0, bad, bad.fail);
  timer.once(1, bad, bad.fail);
  timer.once(1, x, x.a);
  timer.update(1);
  expect(log).toEqual(['x.a']);
  expect(errors).toHaveBeenCalledTimes(2);
});
