import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import type { RandShopInfo } from './randShop/RandShopTpl';
import type { ShopInfo } from './ShopTpl';

/** A shop, or one of the parts that some are divided into. */
export interface ShopPart {
  /** A `ShopType`, or the number of the part. */
  type: number;
  name: string;
  /** The first of its goods says what holds for all; none where they are drawn. */
  first: ShopInfo | null;
  goods: ShopInfo[];
  /** The rows of the random shop that fills it, one for each range of levels. */
  drawn: RandShopInfo[];
}

export interface Shop extends ShopPart {
  /** By their numbers; none of a shop that is whole. */
  parts: Map<number, ShopPart>;
}

/** The shops by their types. Where both tables know one, the goods give it its name. */
export function readShops(): Map<number, Shop> {
  const shops = new Map<number, Shop>();
  for (const row of TplTable.getTbl(TplType.SHOP).getTplUnits()) {
    const shop = entryOf(shops, newShop(row.type, row.shopName, row));
    const part = row.ptTab && entryOf(shop.parts, newPart(row.ptTab, row.ptTabName, row));
    (part || shop).goods.push(row);
  }
  for (const row of TplTable.getTbl(TplType.RAND_SHOP).getTplUnits()) {
    const shop = entryOf(shops, newShop(row.type2, row.shopName));
    const part = row.ptTab && entryOf(shop.parts, newPart(row.ptTab, row.tabName));
    (part || shop).drawn.push(row);
  }
  return shops;
}

/** Whether the player may enter; a shop with parts is open as soon as one of them is. */
export function isOpen(shop: Shop | ShopPart): boolean {
  const { first, drawn } = shop;
  if ('parts' in shop && shop.parts.size > 0) return openParts(shop).length > 0;
  if (first?.func && !SysRef.funcopenManager.sysAvailable(first.func)) return false;
  return drawn.length === 0 || drawn.some(hasBegun);
}

/** The parts that the player may enter, by their numbers. */
export function openParts({ parts }: Shop): ShopPart[] {
  return [...parts.values()].filter(isOpen).sort((a, b) => a.type - b.type);
}

function hasBegun({ dwOpenLev, dwOpenDay }: RandShopInfo): boolean {
  return dwOpenLev <= MyLogicData.getLevel() && MyLogicData.data.openSrvDay > dwOpenDay;
}

/** The known one of the same type, or else this one. */
function entryOf<P extends ShopPart>(parts: Map<number, P>, part: P): P {
  const known = parts.get(part.type) ?? part;
  parts.set(part.type, known);
  return known;
}

function newPart(type: number, name: string, first: ShopInfo | null = null): ShopPart {
  return { type, name, first, goods: [], drawn: [] };
}

function newShop(type: number, name: string, first: ShopInfo | null = null): Shop {
  return { ...newPart(type, name, first), parts: new Map() };
}
