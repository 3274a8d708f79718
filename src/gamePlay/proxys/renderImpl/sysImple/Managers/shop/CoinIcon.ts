import { Picture, Script } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { doors } from '../../doors';
import { itemOf } from '../item/itemOf';
import { showIcon } from '../item/showIcon';
import { CoinType } from './CoinType';

/** Lets an image show a currency or an item, and explain it when it is tapped. */
export class CoinIcon extends Script {
  /** What layouts set: a `CoinType`, or else an item id. */
  _coinType = 0;
  _itemID = 0;

  /** Whether a tap opens the tip. */
  _tip = true;

  set coinType(value: number) {
    this._coinType = value;
    if (value) this._itemID = 0;
    this.show(CoinType.getCoinResId(value));
  }

  set itemID(value: number) {
    this._itemID = value;
    if (value) this._coinType = 0;
    const item = TplTable.getTbl(TplType.ITEM).getTplInfo(value);
    this.show(item ? `${item.icon}.png` : undefined);
  }

  protected override onAwake(): void {
    if (this._coinType) this.coinType = this._coinType;
    if (this._itemID) this.itemID = this._itemID;
  }

  protected override onClick(): void {
    const id = this._coinType ? CoinType.getCoinItem(this._coinType) : this._itemID;
    const known = id && TplTable.getTbl(TplType.ITEM).getTplInfo(id);
    if (this._tip && known) doors.showPlainItemTip?.(itemOf(id));
  }

  private show(file: string | undefined): void {
    if (this.owner instanceof Picture) showIcon(this.owner, file);
  }
}
