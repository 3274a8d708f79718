import type { List } from '#engine';

/** The width of so many cells in a row: a list of that width stands in the middle, whatever is in it. */
export function rowWidth({ spaceX }: Pick<List, 'spaceX'>, count: number, cellWidth = 106): number {
  return Math.max(count * (cellWidth + spaceX) - spaceX, 0);
}
