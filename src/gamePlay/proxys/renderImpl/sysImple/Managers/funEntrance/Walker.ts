import { type Point, type Sprite, tweener } from '#engine';

/** Pixels a second. */
const SPEED = 10;

/** Walks a figure along its way points and back to the first one, without end. */
export class Walker {
  private readonly way: readonly Point[];

  constructor(
    private readonly model: Sprite,
    walker: Sprite,
  ) {
    this.way = wayOf(walker);
    const [start] = this.way;
    if (this.way.length > 1) this.gotoNextPath(0);
    else if (start) model.pos(start.x, start.y);
  }

  private gotoNextPath(index: number): void {
    const { way, model } = this;
    const next = (index + 1) % way.length;
    const { x, y } = way[next]!;
    const dx = x - way[index]!.x;
    const dy = y - way[index]!.y;
    model.skewY = dx > 0 ? 0 : 180;
    const time = (Math.hypot(dx, dy) / SPEED) * 1000;
    tweener.to(model, { x, y }, time, { end: () => this.gotoNextPath(next) });
  }
}

/** The children "path0", "path1" and so on; a point where the figure stands already is no way. */
function wayOf(walker: Sprite): Point[] {
  const points: Point[] = [];
  for (let next = pathOf(walker, 0); next; next = pathOf(walker, points.length)) points.push(next);
  return points.filter(({ x, y }, index) => {
    const last = points.at(index - 1)!;
    return index === 0 || x !== last.x || y !== last.y;
  });
}

function pathOf(walker: Sprite, index: number): Sprite | null {
  return walker.childByName(`path${index}`);
}
