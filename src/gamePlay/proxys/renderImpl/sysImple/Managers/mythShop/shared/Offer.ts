import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { MythGoods } from '../MythShopTpl';

/** Something that a merchant sells once. */
export interface Offer {
  insData: netData.stRsGoods;
  tpl: MythGoods;
}

/** Goods that the tables lack are left out. */
export function offersOf(goods: readonly netData.stRsGoods[]): Offer[] {
  const table = TplTable.getTbl(TplType.MYTH_SHOP);
  return goods.flatMap((insData) => {
    const tpl = table.getTplInfo(insData.nIndex);
    return tpl ? { insData, tpl } : [];
  });
}
