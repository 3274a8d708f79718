import { numbered } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemNumCell } from '../Others/runtime/ItemNumCell';
import { CoinType } from '../shop/CoinType';

interface CountControls {
  boxCost0: ItemNumCell;
  boxCost1: ItemNumCell;
  boxCost2: ItemNumCell;
}

/** Shows how many the player has of what the altar takes. */
export function showCounts(view: CountControls, items: readonly number[]): void {
  const cells = numbered(view, 'boxCost');
  cells.forEach((cell, index) => {
    const dwBaseId = items[index]!;
    const [coin] = TplTable.getTbl(TplType.COIN).getTplUnits({ item: dwBaseId });
    cell.dataSource = { dwBaseId, dwCount: coin ? CoinType.getCoinNum(coin.id) : 0 };
  });
}
