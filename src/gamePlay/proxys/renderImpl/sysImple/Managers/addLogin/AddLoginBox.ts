import type { Label, Picture, Sprite } from '#engine';
import { SysRef } from '../../SysRef';
import { ItemIconCell } from '../item/ItemIconCell';
import { itemsOf } from '../item/itemsOf';
import { takeTaps } from '../item/takeTaps';
import type { LoginGift } from './LoginGift';

interface Controls {
  imgIcon: Sprite;
  /** Says that the gift was taken. */
  imgGot: Picture;
  imgligt: Picture;
  name: Label;
  labDay: Label;
}

/** One of the first seven days. */
export class AddLoginBox extends ItemIconCell<LoginGift, Controls> {
  override built(): void {
    super.built();
    takeTaps(this, () => this.choose());
  }

  protected override showRecord({ row, free, canGet, hasGet, chosen }: LoginGift): void {
    const { imgIcon, imgGot, imgligt, name, labDay } = this.controls;
    const [item] = itemsOf(free ? row.rwd1 : row.rwd2);
    if (item) this.showIcon(imgIcon, item);
    imgGot.visible = hasGet;
    imgligt.visible = canGet && !hasGet && !chosen;
    name.text = free ? row.text1 : row.text2;
    labDay.text = `第${row.day}天`;
  }

  private choose(): void {
    SysRef.addLoginManager.data = this.dataSource!;
  }
}
