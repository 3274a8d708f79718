import type { Label, Picture, Sprite } from '#engine';
import { SysRef } from '../../../SysRef';
import { ItemIconCell } from '../../item/ItemIconCell';
import { takeTaps } from '../../item/takeTaps';
import { isOpen, type SignDay } from './SignDay';

interface Controls {
  ctn: Sprite;
  name: Label;
  imgMask: Picture;
  /** Marks of a day that is done, and of one on which a recharge would bring more. */
  state1: Picture;
  state2: Picture;
  tip: Picture;
}

/** A day of the calendar with its reward. */
export class SignInBox extends ItemIconCell<SignDay, Controls> {
  override built(): void {
    super.built();
    takeTaps(this, () => this.sign());
  }

  protected override showRecord(day: SignDay): void {
    const { ctn, name, imgMask, state1, state2, tip } = this.controls;
    const { hasGet1, hasGet2 } = day;
    const open = isOpen(day);
    this.showIcon(ctn, day);
    name.text = `第${day.tpl.index}天`;
    state1.visible = hasGet1 && hasGet2;
    state2.visible = hasGet1 && !hasGet2 && !open;
    imgMask.visible = hasGet1 && !open;
    tip.visible = open;
  }

  private sign(): void {
    SysRef.signManager.checkSign(this.dataSource!.tpl);
  }
}
