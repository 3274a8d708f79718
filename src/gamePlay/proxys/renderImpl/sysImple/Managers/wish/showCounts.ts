import { numbered } from '#engine';
import type { ItemNumCell } from '../Others/runtime/ItemNumCell';

interface CountControls {
  boxCost0: ItemNumCell;
  boxCost1: ItemNumCell;
  boxCost2: ItemNumCell;
}

/** Shows how many the player has of what the altar takes. */
export function showCounts(view: CountControls, items: readonly number[]): void {
  for (const [index, cell] of numbered(view, 'boxCost').entries()) {
    cell.dataSource = { dwBaseId: items[index]! };
  }
}
