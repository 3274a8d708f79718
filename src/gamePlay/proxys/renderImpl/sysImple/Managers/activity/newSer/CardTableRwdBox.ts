import type { Label, Picture, Sprite } from '#engine';
import { ItemIconCell } from '../../item/ItemIconCell';
import { itemsOf } from '../../item/itemsOf';
import { takeTaps } from '../../item/takeTaps';
import { canTake, type EventEntry, takeEntry } from '../shared/entries';

interface Controls {
  ctn: Sprite;
  /** The summons that it needs. */
  num: Label;
  tip: Picture;
}

/** A reward for many summons. */
export class CardTableRwdBox extends ItemIconCell<EventEntry, Controls> {
  override built(): void {
    super.built();
    takeTaps(
      this,
      () => takeEntry(this.dataSource!.tpl),
      () => canTake(this.dataSource!),
    );
  }

  protected override showRecord(target: EventEntry): void {
    const { ctn, num, tip } = this.controls;
    const { tpl, hasGet } = target;
    const [item] = itemsOf(tpl.rwd0, ':');
    if (item) this.showIcon(ctn, item);
    num.text = tpl.param1;
    tip.visible = canTake(target);
    this.gray = hasGet;
  }
}
