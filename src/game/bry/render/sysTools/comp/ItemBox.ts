import { create } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/IconGrid';
import { UITools } from '../utils/UITools';
import { Cell } from './Cell';

/** A list's cell that shows its record as one icon cell in its middle. */
export class ItemBox extends Cell<ItemRecord, object> {
  protected override showRecord(item: ItemRecord): void {
    this.showNothing();
    UITools.addIcon(this, create(IconGrid, item));
  }

  protected override showNothing(): void {
    UITools.removeIcon(this)?.destroy();
  }
}
