import type { Sprite } from '#engine';

/**
 * Moves a word that starts over a unit at the edge so far inwards that all of it can be read: for a
 * moment it is twice as large.
 */
export function withinField(x: number, { width }: Sprite, field: Sprite): number {
  return Math.min(Math.max(x, width), field.width - width);
}
