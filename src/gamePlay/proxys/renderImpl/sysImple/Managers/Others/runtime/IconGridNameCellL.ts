import type { Label, Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from '../../item/ItemIconCell';

export interface IconNameControls {
  /** Holds the icon. */
  ctn: Sprite;
  name?: Label;
}

/** An item's icon, which opens the item's tip, and its name. */
export class IconGridNameCellL<C extends IconNameControls = IconNameControls> extends ItemIconCell<
  ItemRecord,
  C
> {
  protected override showRecord(item: ItemRecord): void {
    const { ctn, name } = this.controls;
    if (item.dwBaseId) this.showIcon(ctn, item);
    else this.dropIcon();
    this.showName(name, item);
  }
}
