import type { Label, Picture, PointerInfo, Sprite } from '#engine';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../../doors';
import { ItemIconCell } from '../../item/ItemIconCell';
import { itemOf } from '../../item/itemOf';
import { takeTaps } from '../../item/takeTaps';
import { type Goods, isSoldOut } from './Goods';

export interface GoodsControls {
  ctn: Sprite;
  name: Label;
  money: Label;
  wealthType: EditorImg;
  limit: Label;
  ldesc: Label;
  /** The badge and its text. */
  imgCount: Sprite;
  count: Label;
  /** The mark of what is sold out. */
  nil: Picture;
}

const gap = 10;

/** Base of the cells of goods: a tap opens the popup that buys them. */
export abstract class GoodsCell<R, C extends GoodsControls = GoodsControls> extends ItemIconCell<
  R,
  C
> {
  override built(): void {
    super.built();
    this.controls.wealthType.on('click', this, this.explainPrice);
    // The item explains itself in the popup.
    takeTaps(this, () => this.tap());
  }

  protected abstract goodsOf(record: R): Goods;

  /** Opens the popup. */
  protected abstract choose(record: R): void;

  protected override showRecord(record: R): void {
    const goods = this.goodsOf(record);
    const { ctn, name, money, wealthType, imgCount, count } = this.controls;
    const item = itemOf(goods.dwBaseId, goods.dwCount);
    const icon = this.showIcon(ctn, item);
    icon.gray = name.gray = isSoldOut(goods);
    name.text = item.baseInfo?.name;
    money.text = goods.price.needed;
    wealthType.resID = goods.price.icon;
    imgCount.visible = goods.badge !== '';
    count.text = goods.badge;
    this.showLimit(goods);
  }

  private showLimit(goods: Goods): void {
    const { limit, ldesc, nil } = this.controls;
    const soldOut = isSoldOut(goods);
    nil.visible = soldOut;
    limit.visible = ldesc.visible = goods.limit > 0;
    ldesc.text = goods.period;
    limit.text = `${goods.bought}/${goods.limit}`;
    limit.color = soldOut ? textColor.bad : textColor.good;
    limit.x = ldesc.x + ldesc.width + gap;
  }

  private explainPrice(info: PointerInfo): void {
    info.stop();
    if (this.dataSource) this.goodsOf(this.dataSource).price.explain();
  }

  private tap(): void {
    if (!this.dataSource) return;
    const goods = this.goodsOf(this.dataSource);
    if (isSoldOut(goods)) SendMsgTools.message('购买次数已满');
    else if (!goods.price.enough) doors.showWaysToGet?.(goods.price.item.dwBaseId);
    else this.choose(this.dataSource);
  }
}
