import type { Sprite } from '#engine';
import { ItemIconCell } from '../item/ItemIconCell';
import { canCombineJewel, type JewelRecipe } from './JewelCombManager';

/** A jewel that can be combined, with a dot while there is enough for it. */
export class JewCombBox extends ItemIconCell<JewelRecipe, { ctn: Sprite; tip: Sprite }> {
  protected override showRecord(jewel: JewelRecipe): void {
    const { ctn, tip } = this.controls;
    this.showIcon(ctn, jewel).canOperate = false;
    tip.visible = canCombineJewel(jewel.recipe);
  }
}
