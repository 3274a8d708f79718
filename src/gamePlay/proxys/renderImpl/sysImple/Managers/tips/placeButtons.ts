import type { Sprite } from '#engine';

const step = 200;

/** Places the visible buttons side by side from `x` on, and gives where the next one would stand. */
export function placeButtons(buttons: readonly Sprite[], x: number): number {
  let next = x;
  for (const button of buttons) {
    if (!button.visible) continue;
    button.x = next;
    next += step;
  }
  return next;
}
