import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { dreamlandshop1UI } from '#src/gamePlay/ui/rift/dreamlandshop1UI';
import type { Offer } from '../../mythShop/shared/Offer';
import { FRiftPanel } from './FRiftPanel';

/** Keeps what all merchants of the journey had to offer; what was bought comes last. */
export class FRiftShopPanel extends FRiftPanel<dreamlandshop1UI> {
  private offers: readonly Offer[] = [];

  constructor() {
    super(dreamlandshop1UI, 'dreamland.json');
  }

  openWidthGoods(offers: readonly Offer[]): void {
    this.offers = offers;
    this.openMe();
  }

  protected override refresh(): void {
    const { listGoods, labNoGoodsTip } = this.view;
    const isSold = ({ insData }: Offer) => Number(insData.bBuy);
    const inOrder = this.offers.toSorted((a, b) => isSold(a) - isSold(b));
    listGoods.array = keepPlaces(listGoods, inOrder, ({ insData }) => String(insData.i64Id));
    labNoGoodsTip.visible = this.offers.length === 0;
  }
}
