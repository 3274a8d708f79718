import { Box, classes, create } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/IconGrid';
import { UITools } from '../utils/UITools';

/** A list's cell that shows its record as one icon cell in its middle. */
export class ItemBox extends Box {
  override get dataSource(): ItemRecord | null {
    return super.dataSource as ItemRecord | null;
  }

  override set dataSource(value: ItemRecord | null) {
    super.dataSource = value;
    UITools.removeIcon(this)?.destroy();
    if (value) UITools.addIcon(this, create(IconGrid, value));
  }
}

classes.register('game.bry.render.sysTools.comp.ItemBox', ItemBox);
