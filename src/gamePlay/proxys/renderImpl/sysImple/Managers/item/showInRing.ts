import { create, type Picture } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { IconGrid } from '../grid/IconGrid';
import { ItemIcons } from './ItemIcons';
import { QualityType } from './QualityType';

const emptyRing = 'icon_yuan3.png';

/**
 * Puts an item into a round slot, whose ring takes the colour of its quality; or empties the slot. A
 * tap is the slot's own business, unless it tells about the item.
 */
export function showInRing(slot: Picture, item: ItemRecord | undefined, tells = false): void {
  const ring = item?.baseInfo ? QualityType.getRingQBg(item.baseInfo.quality) : emptyRing;
  ItemIcons.removeIcon(slot)?.destroy();
  slot.skin = ResLoader.getFullResUrl('uiACBase', ring);
  if (!item) return;
  const icon = create(IconGrid, item, slot.width, slot.height, null, true, true);
  icon.canOperate = tells;
  ItemIcons.addIcon(slot, icon);
}
