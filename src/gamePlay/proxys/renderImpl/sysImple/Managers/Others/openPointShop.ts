import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ShopType } from '../shop/ShopType';

/** Opens the points shop on one of the `PointTabType`. */
export function openPointShop(tab: number): void {
  openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.POINT, tab));
}
