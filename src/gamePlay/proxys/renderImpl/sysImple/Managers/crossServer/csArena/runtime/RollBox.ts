import type { Label, PointerInfo, Sprite } from '#engine';
import { SysRef } from '../../../../SysRef';
import { ItemIconCell } from '../../../item/ItemIconCell';
import type { RollCard } from '../RingStore';

interface Controls {
  ctn: Sprite;
  name: Label;
  /** Lies over a card that was turned by the player, and over one that can still be. */
  got: Sprite;
  done: Sprite;
  /** The back of the card. */
  iMask: Sprite;
}

/** A card after a series. With the first one that is turned all show what they have. */
export class RollBox extends ItemIconCell<RollCard, Controls> {
  override built(): void {
    super.built();
    const { iMask, done } = this.controls;
    for (const side of [iMask, done]) side.on('click', this, this.turn);
  }

  protected override showRecord({ item, state, got }: RollCard): void {
    const { controls } = this;
    this.showIcon(controls.ctn, item);
    this.showName(controls.name, item);
    controls.iMask.visible = state === 0;
    controls.got.visible = got;
    controls.done.visible = state !== 0 && !got;
  }

  private turn(info: PointerInfo): void {
    info.stop();
    SysRef.csArenaManager.turnCard(this.dataSource!);
  }
}
