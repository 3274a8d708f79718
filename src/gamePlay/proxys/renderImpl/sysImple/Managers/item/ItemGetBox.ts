import { type Box, Ease, type Label, tweener } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from './ItemIconCell';
import { shortName } from './shortName';

/** An item that was just got. */
export interface GotItem extends ItemRecord {
  /** Set until the item has popped up in its cell. */
  aniPlay?: boolean;
}

/** The cell of a got item; its icon pops up when it is first shown. */
export class ItemGetBox extends ItemIconCell<GotItem, { imgIcon: Box; labName: Label }> {
  protected override showRecord(item: GotItem): void {
    const { imgIcon, labName } = this.controls;
    this.showIcon(imgIcon, item);
    this.showName(labName, item, shortName);
    if (!item.aniPlay) return;
    item.aniPlay = false;
    imgIcon.scale(1.2);
    tweener.to(imgIcon, { scaleX: 1, scaleY: 1 }, 100, { ease: Ease.backIn, replace: true });
  }
}
