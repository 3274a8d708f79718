import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { Price } from '../../price/Price';
import type { SummonInfo } from '../SummonTpl';
import { SummonType } from '../SummonType';
import { one } from './SummonAgainInfo';

/** The constants that have the price of ten summons at once. */
const tenAtOnce = 79;
const tenOfEvent = 307;

type Progress = netData.pbChouKaDataSingle;

/** What a summon takes: items, and money in their place. */
export interface SummonPrices {
  items: Price | null;
  money: Price | null;
}

export function pricesOf(row: SummonInfo, countType: number): SummonPrices {
  const items = Price.itemIn(row.itemCost);
  const money = Price.coinIn(row.srcCost);
  if (countType === one) return { items, money };
  const reduced = money && row.type !== SummonType.FRIENDSHIP;
  const reducedPrice = SummonType.CARD_TABLES.includes(row.type) ? tenOfEvent : tenAtOnce;
  return {
    items: items?.times(10) ?? null,
    money: reduced ? Price.coin(money.id, constantOf(reducedPrice)) : (money?.times(10) ?? null),
  };
}

/** Whether a single summon costs nothing now. */
export function isFreeNow(row?: SummonInfo | null, progress?: Progress | null): boolean {
  if (!progress || !row?.freeCnt) return false;
  return progress.freetimesused === 0 || progress.nextresettime <= MyLogicData.data.serverNow;
}

/** What the player would pay now. */
export function dueOf({ items, money }: SummonPrices): Price | null {
  return items && (items.enough || !money) ? items : money;
}
