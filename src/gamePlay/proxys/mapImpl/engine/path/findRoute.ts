import type { Point } from '#engine';
import type { MapConfig } from '../MapConfig';
import { MapGridType } from '../MapGridType';
import { Node } from './Node';

const straightCost = 10;
const diagonalCost = 14;

/**
 * Searches a way from one cell to another over all eight neighbours, without cutting corners. The
 * list of open cells is sorted on the way in only: which of several ways comes out, not always the
 * shortest, is the same for everybody and stays so.
 */
export function findRoute(config: MapConfig, start: Point, target: Point): Point[] | null {
  const { grid } = config;
  if (!config.canMove(target.x, target.y)) return null;
  if (start.x === target.x && start.y === target.y) return null;
  const marks = new Uint8Array(grid.count);
  const open: Node[] = [];
  let current = new Node(start.x, start.y, grid.idOf(start.x, start.y), null);
  while (current.coordX !== target.x || current.coordY !== target.y) {
    marks[current.index]! |= MapGridType.CLOSED;
    for (const { x, y } of neighbours(config, current)) {
      const cell = grid.idOf(x, y);
      if (marks[cell] !== 0) continue;
      marks[cell]! |= MapGridType.OPEN;
      const node = new Node(x, y, cell, current);
      const step = x === current.coordX || y === current.coordY ? straightCost : diagonalCost;
      node.G = current.G + step;
      node.H = straightCost * (Math.abs(target.x - x) + Math.abs(target.y - y));
      insert(open, node);
    }
    const next = open.shift();
    if (!next) return null;
    current = next;
  }
  return wayTo(config, current);
}

/** Where one can step from a cell, row by row from the top left; corners are not cut. */
function neighbours(config: MapConfig, { coordX, coordY }: Node): Point[] {
  const cells: Point[] = [];
  for (let y = coordY - 1; y <= coordY + 1; y++) {
    for (let x = coordX - 1; x <= coordX + 1; x++) {
      const straight = x === coordX || y === coordY;
      const beside = () => config.canMove(x, coordY) && config.canMove(coordX, y);
      if (config.canMove(x, y) && (straight || beside())) cells.push({ x, y });
    }
  }
  return cells;
}

/** Puts a node in, and moves it up past all on its branch that are worse. */
function insert(open: Node[], node: Node): void {
  let place = open.push(node) - 1;
  while (place > 0) {
    const above = (place - 1) >> 1;
    if (node.F >= open[above]!.F) return;
    open[place] = open[above]!;
    open[above] = node;
    place = above;
  }
}

function wayTo(config: MapConfig, last: Node): Point[] {
  const way: Point[] = [];
  for (let node: Node | null = last; node; node = node.parent) {
    way.push(config.grid2Pix(node.coordX, node.coordY));
  }
  return way.reverse();
}
