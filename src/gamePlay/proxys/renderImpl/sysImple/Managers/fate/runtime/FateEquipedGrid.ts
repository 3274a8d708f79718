import type { Label, Sprite } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FateEquipTip } from '../FateEquipTip';
import { FateTips } from '../FateTips';
import type { Fortune } from '../shared/Fortune';
import { tipPlaces } from '../tipPlaces';
import { FateCell, type FateControls } from './FateCell';

/** One of a hero's cells for fortunes. */
export interface FateSlot {
  /** From 0 on. */
  pos: number;
  /** The star that opens it. */
  star: number;
  lock: boolean;
  fortune: Fortune | null;
  /** Something in the bag could be worn here. */
  tip: boolean;
}

interface Controls extends FateControls {
  lock: Sprite;
  lockDesc: Label;
  add: Sprite;
  tip: Sprite;
}

/** Shows what a hero wears in a cell, or when the cell opens. */
export class FateEquipedGrid extends FateCell<FateSlot, Controls> {
  override onMouseClick(): void {
    if (!this.dataSource) return;
    const { lock, star, fortune, pos } = this.dataSource;
    if (lock) SendMsgTools.message(`英雄${star}星解锁`);
    else if (fortune) FateTips.getMe().open({ fortune, place: tipPlaces.worn });
    else FateEquipTip.getMe().choose(pos);
  }

  protected override showRecord({ lock, star, fortune, tip }: FateSlot): void {
    const { controls } = this;
    controls.lock.visible = lock;
    controls.lockDesc.text = lock ? `${star}星解锁` : '';
    controls.add.visible = !lock && !fortune;
    controls.tip.visible = tip;
    this.showFortune(fortune);
  }
}
