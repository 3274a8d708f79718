import { looseEquals } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { dreamlandshopUI } from '#src/gamePlay/ui/rift/dreamlandshopUI';
import type { Offer } from '../../mythShop/shared/Offer';
import { FRiftPanel } from './FRiftPanel';

const greeting = 21;

/** A merchant with a few things to sell. */
export class FRiftMerchantPanel extends FRiftPanel<dreamlandshopUI> {
  private offers: readonly Offer[] = [];

  /** The ids of what he came with. */
  private batch: readonly netData.Id[] = [];

  constructor() {
    super(dreamlandshopUI, 'dreamland.json');
  }

  /** With `filterByOld` the merchant keeps what he came with, as it is now. */
  openWidthGoods(offers: readonly Offer[], filterByOld = false): void {
    if (!filterByOld || this.batch.length === 0) {
      this.batch = offers.map(({ insData }) => insData.i64Id);
    }
    this.offers = offers.filter(({ insData }) =>
      this.batch.some((id) => looseEquals(id, insData.i64Id)),
    );
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    const text = TplTable.getTbl(TplType.STRING).getTplInfo(greeting)?.content ?? '';
    this.view.labDesc.innerHTML = StrTools.formatHTML(text);
  }

  protected override refresh(): void {
    const { listGoods } = this.view;
    const { length } = this.offers;
    listGoods.width = Math.max(0, 171 * length - listGoods.spaceX);
    listGoods.array = [...this.offers];
  }
}
