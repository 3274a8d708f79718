import type { Rect } from '#engine';
import type { CellGrid } from '../CellGrid';

/** The columns and rows of tiles that are shown, the last ones included. */
export interface ClipRange {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** The tiles in view, and one more on every side. */
export function rangeOf({ x, y, width, height }: Rect, clips: CellGrid): ClipRange {
  const { cellWidth, cellHeight, cols, rows } = clips;
  const startX = Math.max(x, 0);
  const startY = Math.max(y, 0);
  return {
    left: Math.max(Math.floor(startX / cellWidth) - 1, 0),
    right: Math.min(Math.ceil((startX + width) / cellWidth) + 1, cols - 1),
    top: Math.max(Math.floor(startY / cellHeight) - 1, 0),
    bottom: Math.min(Math.ceil((startY + height) / cellHeight) + 1, rows - 1),
  };
}

export function inRange({ left, right, top, bottom }: ClipRange, x: number, y: number): boolean {
  return x >= left && x <= right && y >= top && y <= bottom;
}

export function sameRange(a: ClipRange, b: ClipRange | null): boolean {
  return a.left === b?.left && a.right === b.right && a.top === b.top && a.bottom === b.bottom;
}
