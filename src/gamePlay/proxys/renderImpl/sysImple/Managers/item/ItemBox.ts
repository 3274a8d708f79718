import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from './ItemIconCell';

/** A list's cell that shows its record as one icon cell in its middle. */
export class ItemBox extends ItemIconCell<ItemRecord, object> {
  protected override showRecord(item: ItemRecord): void {
    this.showIcon(this, item);
  }

  protected override showNothing(): void {
    this.dropIcon();
  }
}
