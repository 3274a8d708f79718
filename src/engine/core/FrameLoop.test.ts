/*
 * Drives the shared `frameLoop` by hand and reads the order of its parts from `log`, where the
 * drawing notes itself too. Some tests give `step` a length; others replace `clock.source` and let
 * `frame` or `catchUp` measure the time. Timers and draw queue outlive a test, so calls left
 * behind could show up in the next log.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { frameLoop } from './FrameLoop';
import { beforeDraw, clock, combatTimer, combatTweener, timer, tweener } from './timers';

let log: string[];

const noter = {
  note(text: string): void {
    log.push(text);
  },
  layout(): void {
    log.push('layout');
    // `layout` already counts as done in this frame, so this call waits for the next one, while
    // the `note` below joins the present one.
    beforeDraw.call(noter, noter.layout);
    beforeDraw.call(noter, noter.note, ['joined']);
  },
  destroy(): void {
    log.push('destroy');
    beforeDraw.clearAll(noter);
  },
};

beforeEach(() => {
  log = [];
  frameLoop.draw = () => log.push('draw');
});

afterEach(() => {
  frameLoop.draw = null;
  beforeDraw.clearAll(noter);
});

test('a frame runs its parts in their order, and the timers also while nothing is drawn', () => {
  const skeletons = () => log.push('skeletons');
  frameLoop.addMover(skeletons);
  beforeDraw.call(noter, noter.note, ['before drawing']);
  combatTweener.to({}, {}, 0, { end: () => log.push('combat tween') });
  combatTimer.once(5, noter, noter.note, ['combat timer']);
  tweener.to({}, {}, 0, { end: () => log.push('tween') });
  timer.once(5, noter, noter.note, ['timer']);
  frameLoop.step(10);
  frameLoop.removeMover(skeletons);
  const order = ['timer', 'tween', 'combat timer', 'combat tween', 'skeletons', 'before drawing'];
  expect(log).toEqual([...order, 'draw']);

  frameLoop.draw = null;
  timer.once(900, noter, noter.note, ['hidden']);
  frameLoop.step(1000);
  expect(log.at(-1)).toBe('hidden');
});

test('a page that gets few frames lives through the time between them', () => {
  const { source } = clock;
  let time = source();
  clock.source = () => time;
  frameLoop.frame();
  const steps = { count: 0, next: () => ++steps.count && timer.once(100, steps, steps.next) };
  const start = clock.now;
  steps.next();
  time += 1000;
  frameLoop.catchUp();
  // One direct call and ten from the timer: 1000 ms make 20 steps of 50, and every second step
  // reaches the 100 ms.
  expect([steps.count, clock.now - start]).toEqual([11, 1000]);
  // Awake after a day, it does not count every second.
  time += 86_400_000;
  // All but the last 60,000 ms pass in one step with one call; the rest is 1200 steps with 600
  // calls, so the count goes from 11 to 612.
  frameLoop.catchUp();
  expect(steps.count).toBeLessThan(1000);
  expect(clock.now - start).toBe(86_401_000);
  timer.clearAll(steps);
  clock.source = source;
});

test('calls before the drawing run once a frame; what they ask for joins them', () => {
  beforeDraw.call(noter, noter.layout);
  beforeDraw.call(noter, noter.layout);
  frameLoop.step(10);
  expect(log).toEqual(['layout', 'joined', 'draw']);
  frameLoop.step(10);
  expect(log.slice(3)).toEqual(['layout', 'joined', 'draw']);
});

test('a caller that is cleared while its calls run gets no more of them', () => {
  beforeDraw.call(noter, noter.destroy);
  // `destroy` empties the very map that `run` is walking, so this call is not reached.
  beforeDraw.call(noter, noter.note, ['too late']);
  frameLoop.step(10);
  expect(log).toEqual(['destroy', 'draw']);
});

test('engine time follows its source, and never back', () => {
  let reading = 500;
  clock.source = () => reading;
  frameLoop.frame();
  const start = clock.now;
  // The fall to 400 adds nothing but becomes the new reading, so 410 adds 10 and 60,410 adds
  // 60,000.
  const steps = [516, 400, 410, 60_410].map((next) => {
    reading = next;
    frameLoop.frame();
    return clock.now - start;
  });
  expect(steps).toEqual([16, 16, 26, 60_026]);
});
