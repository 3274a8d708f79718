import type { List } from '#engine';
import type { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

const iconWidth = 106;

/** Fills a row of icons that stands in the middle: it is as wide as they are. */
export function fillMiddle<R, C>(list: List<Cell<R, C>>, rows: R[]): void {
  list.width = rows.length * (iconWidth + list.spaceX) - list.spaceX;
  list.array = rows;
}
