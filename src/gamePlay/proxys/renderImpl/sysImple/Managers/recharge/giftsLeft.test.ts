import { expect, test } from 'vitest';
import { giftsLeft } from './giftsLeft';

test.each([
  // Shown level, own level, gifts taken by their bits; whether some wait before and behind it.
  [3, 3, 0b111, false, false],
  [3, 3, 0b101, true, false],
  [5, 3, 0b111, false, false],
  [1, 3, 0b0111, false, true],
  [1, 3, 0b1111, false, false],
  [0, 0, 0, true, false],
  [0, 0, 1, false, false],
])('on page %i of VIP %i with %i taken', (shown, own, taken, before, behind) => {
  expect(giftsLeft(shown, own, taken)).toEqual({ before, behind });
});
