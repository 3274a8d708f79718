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

/** What lies to both sides of a way, for each sixteenth of a turn from -180 degrees on. */
const sides: readonly (readonly number[])[] = [
  [0, 4],
  [6, 0],
  [0, 6],
  [6, 2],
  [2, 6],
  [0, 2],
  [2, 0],
  [0, 4],
  [4, 0],
  [2, 4],
  [4, 2],
  [2, 6],
  [6, 2],
  [4, 6],
  [6, 4],
  [4, 0],
];

/** The two directions to the sides of an angle in degrees; none from 180 on. */
export function sideDirs(angle: number): readonly number[] {
  return sides[Math.floor((angle + 180) / 22.5)] ?? [];
}

export function sameCell(a: Point | null | undefined, b: Point | null | undefined): boolean {
  return !!a && !!b && a.x === b.x && a.y === b.y;
}

/** Whether a cell lies within so many cells of another on both axes. */
export function isNear(a: Point | null, b: Point | null, cells: number): boolean {
  return !!a && !!b && Math.abs(a.x - b.x) <= cells && Math.abs(a.y - b.y) <= cells;
}
