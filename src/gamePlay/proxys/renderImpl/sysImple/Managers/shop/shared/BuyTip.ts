import { daojugoumaiUI } from '#src/gamePlay/ui/shop/daojugoumaiUI';
import { itemOf } from '../../item/itemOf';
import { QualityType } from '../../item/QualityType';
import { CountChooser } from '../../tips/CountChooser';
import { TipsBase } from '../../tips/TipsBase';
import { type Goods, leftOf, mostOf } from './Goods';

/** Base of the popups in which the player says how many times to buy something. */
export abstract class BuyTip<R> extends TipsBase<R, daojugoumaiUI> {
  private chooser!: CountChooser;

  constructor() {
    super(daojugoumaiUI, '', false);
  }

  protected abstract goodsOf(record: R): Goods;

  protected abstract buy(record: R, count: number): void;

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.chooser = new CountChooser(view, (count) => {
      view.labTotal.text = this.goodsOf(this._info).price.times(count).needed;
    });
    this.onClick({
      btnCancel: this.closeMe,
      btnBuy: this.confirm,
      imgCost: () => this.goodsOf(this._info).price.explain(),
    });
  }

  override renderInfo(): void {
    const { view } = this;
    const goods = this.goodsOf(this._info);
    const { price, limit, badge } = goods;
    const item = itemOf(goods.dwBaseId, goods.dwCount);
    view.imgCtn.dataSource = item;
    view.labName.text = item.baseInfo?.name;
    view.labName.color = QualityType.getColor(item.baseInfo?.quality ?? 0);
    view.imgCost.resID = view.imgTotal.resID = price.icon;
    view.labCost.text = price.needed;
    view.labLimit.text = limit > 0 ? `限购${leftOf(goods)}个` : '';
    view.imgCount.visible = badge !== '';
    view.labCounts.text = badge;
    this.chooser.begin(mostOf(goods, price.affordable));
  }

  private confirm(): void {
    const { count } = this.chooser;
    if (count > 0) this.buy(this._info, count);
    this.closeMe();
  }
}
