import { create, type Picture } from '#engine';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { IconGrid } from '../grid/IconGrid';
import { QualityType } from '../item/QualityType';
import type { RuneItem } from './Rune';

const emptyRing = 'icon_yuan3.png';

/** Puts a rune into a slot, whose ring takes the colour of its quality; or empties the slot. */
export function showInRing(slot: Picture, item: RuneItem | undefined): void {
  const ring = item ? QualityType.getRingQBg(item.baseInfo!.quality) : emptyRing;
  UITools.removeIcon(slot)?.destroy();
  slot.skin = ResLoader.getFullResUrl('uiACBase', ring);
  if (!item) return;
  const icon = create(IconGrid, item, slot.width, slot.height, null, true, true);
  icon.canOperate = false;
  UITools.addIcon(slot, icon);
}
