import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FashionShopManager } from './FashionShopManager';
import type { FashionShopInfo } from './FashionShopTpl';

/** Sells heroes for money. */
export class CardShopManager extends FashionShopManager {
  protected override readonly tab = 4;
  protected override readonly type = 2;
  protected override readonly refusal = '英雄直购未开放';

  protected override modelOf({ fashionID }: FashionShopInfo): number | string {
    return TplTable.getTbl(TplType.CARD).getTplInfo(fashionID)?.sceneModel ?? 0;
  }
}
