import { TabNav } from '#src/game/bry/render/sysTools/comp/TabNav';
import type { xiangoushangchengUI } from '#src/gamePlay/ui/shop/xiangoushangchengUI';
import type { ManagerBase } from '../../ManagerBase';

/** The shops behind its tabs share one window, whose pictures these are. */
export const shopAtlas = 'xiangoushangcheng';

/** Lets a tab of the window open one of these shops, if that lets the player in. */
export function bindShopTab(
  shop: ManagerBase<xiangoushangchengUI>,
  tab: number,
  box: 'boxLimitShop' | 'boxFashion',
): void {
  TabNav.addCoInfo('tabLimitShopType', tab, shop, box, () => shop.beforeOpen());
}
