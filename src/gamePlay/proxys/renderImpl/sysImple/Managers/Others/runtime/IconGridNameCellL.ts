import { create, type Label, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '../../grid/IconGrid';
import { QualityType } from '../../item/QualityType';

export interface IconNameControls {
  /** Holds the icon. */
  ctn: Sprite;
  name?: Label;
}

/** An item's icon, which opens the item's tip, and its name. */
export class IconGridNameCellL<C extends IconNameControls = IconNameControls> extends Cell<
  ItemRecord,
  C
> {
  protected _icon: IconGrid | null = null;

  protected override showRecord(item: ItemRecord): void {
    if (!item.dwBaseId) {
      this.clear();
      return;
    }
    const icon = this.showIcon(item);
    const { name } = this.controls;
    if (!name || !icon.info.baseInfo) return;
    name.text = icon.info.baseInfo.name;
    name.color = QualityType.getColor(icon.info.baseInfo.quality);
  }

  private clear(): void {
    this._icon?.destroy();
    this._icon = null;
    if (this.controls.name) this.controls.name.text = '';
  }

  private showIcon(item: ItemRecord): IconGrid {
    if (this._icon?.info.dwBaseId === item.dwBaseId) {
      this._icon.info = item;
      this._icon.infoUpdate();
      return this._icon;
    }
    this._icon?.destroy();
    this._icon = create(IconGrid, item);
    UITools.addIcon(this.controls.ctn, this._icon);
    return this._icon;
  }
}
