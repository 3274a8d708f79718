import type { Point } from '#engine';
import { MapConfig } from './MapConfig';

/** How far from a blocked target a free cell is looked for, at most. */
const farthest = 10;

/** Goes between pixels and cells of the shown map, and finds cells on which one can stand. */
export class MapUtil {
  /** Lets clicks move the role on maps that do not allow it, in debug builds. */
  static debugOper = false;

  /** The shown map; an empty one before the first. */
  static curCfg = new MapConfig();

  /** The cell under a pixel. The given point becomes it, unless a new one is wanted. */
  static pix2Grid(point: Point, returnNew = false): Point {
    const cell = MapUtil.curCfg.getGridPoint(point.x, point.y);
    return returnNew ? cell : Object.assign(point, cell);
  }

  /** The middle of a cell, in the same way. */
  static grid2Pix(point: Point, returnNew = false): Point {
    const pixel = MapUtil.curCfg.grid2Pix(point.x, point.y);
    return returnNew ? pixel : Object.assign(point, pixel);
  }

  /** The whole pixel in the middle of the cell under a pixel, in the same way. */
  static transPos(point: Point, returnNew = false): Point {
    const { gwidth, gheight } = MapUtil.curCfg;
    const cell = MapUtil.pix2Grid(point, true);
    const x = cell.x * gwidth + Math.floor(gwidth / 2);
    const y = cell.y * gheight + Math.floor(gheight / 2);
    return returnNew ? { x, y } : Object.assign(point, { x, y });
  }

  /** Any cell of the map, if one can get there. */
  static getRandomMoveableCoord(here: Point): Point | null {
    const { cols, rows } = MapUtil.curCfg;
    const cell = { x: Math.floor(Math.random() * cols), y: Math.floor(Math.random() * rows) };
    return MapUtil.canMoveTo(here, cell, 0) ? cell : null;
  }

  /** Whether one can get from a cell to within so many cells of another. */
  static canMoveTo(here: Point, target: Point, range: number): boolean {
    if (distance(here, target) <= range) return true;
    const spot = MapUtil.getCanMoveSpotAround(here, target);
    const end = MapUtil.curCfg.handleRoutine(here, spot)?.at(-1);
    return !!end && distance(MapUtil.pix2Grid(end), target) <= range;
  }

  /** The free cell that is nearest to a target, and among those the nearest to where one stands. */
  static getCanMoveSpotAround(
    here: Point | null,
    target: Point | null,
    targetAllowed = true,
  ): Point | null {
    if (!here || !target) return null;
    const radius = Math.min(distance(here, target), farthest);
    for (let ring = targetAllowed ? 0 : 1; ring < radius; ring++) {
      const [nearest] = freeSpots(here, target, ring);
      if (nearest) return nearest;
    }
    return null;
  }
}

/** In steps, diagonal ones included. */
function distance(a: Point, b: Point): number {
  return Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
}

/** The free cells at one distance, the nearest to where one stands first. */
function freeSpots(here: Point, target: Point, ring: number): Point[] {
  const spots: Point[] = [];
  for (let x = target.x - ring; x <= target.x + ring; x++) {
    for (let y = target.y - ring; y <= target.y + ring; y++) {
      const onRing = distance({ x, y }, target) === ring;
      if (onRing && MapUtil.curCfg.canMove(x, y)) spots.push({ x, y });
    }
  }
  const way = ({ x, y }: Point) => (x - here.x) ** 2 + (y - here.y) ** 2;
  return spots.sort((a, b) => way(a) - way(b));
}
