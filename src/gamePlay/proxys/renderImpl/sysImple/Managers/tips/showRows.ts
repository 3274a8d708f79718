import type { List, Sprite } from '#engine';
import type { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

/** Fills a list of a tip; without rows the part of the tip that holds it is left out. */
export function showRows<R, C>(part: Sprite, list: List<Cell<R, C>>, rows: R[]): void {
  list.array = rows;
  part.visible = rows.length > 0;
}
