import type { Point } from '#engine';
import { MapUtil } from './engine/MapUtil';

/** How far a point lies above the line y = kx + b; 0 on it. */
export function getLineInterState(k: number, b: number, x: number, y: number): number {
  return k * x + b - y;
}

/** Whether the line ax + by + c = 0 crosses a cell. */
export function interactGrid(a: number, b: number, c: number, column: number, row: number) {
  const { gwidth, gheight } = MapUtil.curCfg;
  const { x, y } = MapUtil.curCfg.gridToPix(column, row);
  const corners = [-0.5, 0.5].flatMap((right) =>
    [-0.5, 0.5].map((down) => a * (x + right * gwidth) + b * (y + down * gheight) + c),
  );
  return Math.min(...corners) <= 0 && Math.max(...corners) >= 0;
}

/** The farthest free cell to which a skill can move its caster on the straight way to a target. */
export function getShiftSkillPos(
  here: Point | null,
  target: Point | null,
  castDistance: number,
): Point | null {
  if (!here || !target) return null;
  const line = lineThrough(MapUtil.grid2Pix(here, true), MapUtil.grid2Pix(target, true));
  let farthest = { ...here, distance: 0 };
  for (let x = Math.min(here.x, target.x); x <= Math.max(here.x, target.x); x++) {
    for (let y = Math.min(here.y, target.y); y <= Math.max(here.y, target.y); y++) {
      const distance = Math.max(Math.abs(x - here.x), Math.abs(y - here.y));
      if (distance <= farthest.distance || distance > castDistance) continue;
      if (MapUtil.curCfg.canMove(x, y) && interactGrid(...line, x, y))
        farthest = { x, y, distance };
    }
  }
  return { x: farthest.x, y: farthest.y };
}

function lineThrough(from: Point, to: Point): [a: number, b: number, c: number] {
  if (from.x === to.x) return [1, 0, -from.x];
  const a = -(to.y - from.y) / (to.x - from.x);
  return [a, 1, -a * from.x - from.y];
}
