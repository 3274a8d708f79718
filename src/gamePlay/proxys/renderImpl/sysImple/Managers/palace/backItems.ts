/*
 * Adds up what the table grants for a list of stars. Amounts are summed by raw id first, and only
 * then are ids of currencies turned into items. Two heroes whose rows grant 30 of one id give a
 * single entry of 60.
 */
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';

/** Ids below stand for currencies. */
const firstItem = 100;

/** What heroes of these stars give back, with one entry for each item. */
export function backItems(stars: readonly number[]): ItemRecord[] {
  const table = TplTable.getTbl(TplType.CARD_BACK);
  const counts = new Map<number, number>();
  for (const star of stars) {
    // A star without a row, like an empty cell, adds nothing.
    const [row] = table.getTplUnits({ star });
    for (const cell of [row?.cost1, row?.cost2]) {
      for (const [id = 0, count = 0] of StrTools.splitAsInts(cell)) {
        if (count > 0) counts.set(id, (counts.get(id) ?? 0) + count);
      }
    }
  }
  return [...counts].map(([id, count]) => {
    return itemOf(id < firstItem ? CoinType.getCoinItem(id) : id, count);
  });
}
