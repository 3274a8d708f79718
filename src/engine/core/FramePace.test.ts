/*
 * Feeds ten seconds of frame times at several screen rates to `FramePace` and checks that the
 * admitted rate is within 0.5 of the expected.
 */
import { expect, test } from 'vitest';
import { FramePace } from './FramePace';

test.each([
  [30, 30],
  [59.9, 60],
  [60.3, 60],
  [75, 75],
  [90, 60],
  [120, 60],
  [144, 72],
])('of %s frames a second %s are run', (rate, expected) => {
  const pace = new FramePace();
  let run = 0;
  for (let frame = 0; frame < rate * 10; frame++) {
    // Some browsers tell whole milliseconds.
    if (pace.admits(Math.round(5000 + (frame * 1000) / rate))) run++;
  }
  expect(run / 10).toBeCloseTo(expected, 0);
});
