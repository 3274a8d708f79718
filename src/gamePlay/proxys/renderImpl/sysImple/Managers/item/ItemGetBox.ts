import { type Box, create, Ease, type Label, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '../grid/IconGrid';
import { QualityType } from './QualityType';
import { shortName } from './shortName';

/** An item that was just got. */
export interface GotItem extends ItemRecord {
  /** Set until the item has popped up in its cell. */
  aniPlay?: boolean;
}

/** The cell of a got item; its icon pops up when it is first shown. */
export class ItemGetBox extends Cell<GotItem, { imgIcon: Box; labName: Label }> {
  private icon: IconGrid | null = null;

  protected override showRecord(item: GotItem): void {
    const { imgIcon, labName } = this.controls;
    this.showIcon(item);
    const { name, quality } = item.baseInfo!;
    labName.text = shortName(name);
    labName.color = QualityType.getColor(quality);
    if (!item.aniPlay) return;
    item.aniPlay = false;
    imgIcon.scale(1.2);
    tweener.to(imgIcon, { scaleX: 1, scaleY: 1 }, 100, { ease: Ease.backIn, replace: true });
  }

  private showIcon(item: GotItem): void {
    if (this.icon) {
      this.icon.info = item;
      return;
    }
    this.icon = create(IconGrid, item);
    UITools.addIcon(this.controls.imgIcon, this.icon);
  }
}
