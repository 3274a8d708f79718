import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';

/** A level of the own territory, or a cell. */
export interface EarningRow {
  /** Currencies that a settlement brings: "1_194|15_1". */
  src: string;
  /** Items that it may bring, with their rates in ten thousand: "203003_1_200". */
  item1: string;
}

/** Rates are written in ten-thousandths. */
const whole = 10_000;

/** What one settlement brings, or so many of them. */
export function resourcesOf({ src }: EarningRow, settlements = 1): ItemRecord[] {
  return StrTools.splitAsInts(src).flatMap(([coin = 0, amount = 0]) => {
    const count = amount * settlements;
    return coin && count ? itemOf(CoinType.getCoinItem(coin), count) : [];
  });
}

/** What so many settlements bring on average: parts of an item too. */
export function expectedOf({ item1 }: EarningRow, settlements: number): ItemRecord[] {
  return StrTools.splitAsInts(item1).flatMap(([item = 0, count = 0, rate = 0]) => {
    if (!item) return [];
    return { ...itemOf(item, (count * settlements * rate) / whole), showsCount: true };
  });
}

/** Items as the server lists them, also those that the tables do not know yet. */
export function foundItems(items: readonly netData.stBaseItemInfo[]): ItemRecord[] {
  return items.map(({ itemid, itemcount }) => itemOf(itemid, itemcount));
}
