import { create, type Label, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '../grid/IconGrid';
import { ItemIcons } from './ItemIcons';
import { QualityType } from './QualityType';

/** Base of the cells that show an item by its icon, most of them with its name. */
export abstract class ItemIconCell<R, C> extends Cell<R, C> {
  protected icon: IconGrid | null = null;

  /** Puts the icon into the middle of a box. It stays for the same item; another one gets its own. */
  protected showIcon(ctn: Sprite, item: ItemRecord): IconGrid {
    if (this.icon?.info.dwBaseId === item.dwBaseId) {
      if (this.icon.info === item) this.icon.infoUpdate();
      else this.icon.info = item;
      return this.icon;
    }
    this.icon?.destroy();
    this.icon = create(IconGrid, item);
    ItemIcons.addIcon(ctn, this.icon);
    return this.icon;
  }

  protected dropIcon(): void {
    this.icon?.destroy();
    this.icon = null;
  }

  /** The name in the colour of its quality; none of an item that the tables lack. */
  protected showName(label: Label | undefined, item: ItemRecord, write = (name: string) => name) {
    if (!label) return;
    const { name, quality } = item.baseInfo ?? {};
    label.text = name && write(name);
    if (quality !== undefined) label.color = QualityType.getColor(quality);
  }
}
