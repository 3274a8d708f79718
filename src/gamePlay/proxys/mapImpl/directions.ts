import type { Point } from '#engine';

/** One step in each of the eight directions: 0 is up, then clockwise. */
const steps: readonly Point[] = [
  { x: 0, y: -1 },
  { x: 1, y: -1 },
  { x: 1, y: 0 },
  { x: 1, y: 1 },
  { x: 0, y: 1 },
  { x: -1, y: 1 },
  { x: -1, y: 0 },
  { x: -1, y: -1 },
];

/** The cell some steps away; any other direction leaves the cell as it is. */
export function stepFrom({ x, y }: Point, dir: number, distance = 1): Point {
  const step = steps[dir] ?? { x: 0, y: 0 };
  return { x: x + step.x * distance, y: y + step.y * distance };
}

export function sameCell(a: Point | null | undefined, b: Point | null | undefined): boolean {
  return !!a && !!b && a.x === b.x && a.y === b.y;
}

/** Whether a cell lies within so many cells of another on both axes. */
export function isNear(a: Point | null, b: Point | null, cells: number): boolean {
  return !!a && !!b && Math.abs(a.x - b.x) <= cells && Math.abs(a.y - b.y) <= cells;
}
