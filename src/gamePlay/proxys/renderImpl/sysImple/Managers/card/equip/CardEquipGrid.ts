import { create, type Picture, type Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { expired } from '#src/gamePlay/proxys/logicImpl/materias/itemState';
import { IconGrid } from '../../grid/IconGrid';
import { ItemIcons } from '../../item/ItemIcons';
import { CardTool } from '../cardBase/CardTool';
import { currentHero } from '../cardBase/currentHero';
import type { WornItem } from './CardEquipManager';
import { EquiplistPanel } from './EquiplistPanel';
import { EquipTip } from './EquipTip';

/** A slot of the shown hero. */
export interface EquipSlot {
  index: number;
  equip: WornItem | null;
  /** The bag has something better. */
  isBetterHeld?: boolean;
}

interface Controls {
  /** Holds the piece, over the picture of the empty slot. */
  ctn: Sprite;
  tip: Sprite;
  gem?: Picture;
  expire?: Sprite;
  lock?: Sprite;
}

/** A piece that the shown hero wears, or the slot for it; a tap leads on. */
export class CardEquipGrid<S extends EquipSlot = EquipSlot> extends Cell<S, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord({ equip, isBetterHeld = false }: S): void {
    const { gem, expire, tip } = this.controls;
    this.showIcon(equip);
    if (gem) gem.skin = gemPicture(equip);
    if (expire) expire.visible = !!equip && expired(equip);
    tip.visible = isBetterHeld;
  }

  private showIcon(equip: WornItem | null): void {
    const { ctn } = this.controls;
    ItemIcons.removeIcon(ctn)?.destroy();
    if (!equip) return;
    const icon = create(IconGrid, equip, ctn.width, ctn.height);
    icon.canOperate = false;
    ItemIcons.addIcon(ctn, icon);
  }

  protected choose(): void {
    const slot = this.dataSource;
    if (slot?.equip) this.showTip(slot.equip);
    else if (slot) EquiplistPanel.getMe().open(slot);
  }

  protected showTip(equip: WornItem): void {
    const worn = (slot: number) => CardTool.getEquip(currentHero.id, slot);
    EquipTip.getMe().openTips(equip, true, false, worn);
  }
}

function gemPicture(equip: WornItem | null): string {
  const icon = equip?.gemTpl?.icon;
  return icon ? ResLoader.getFullResUrl('icon', `${icon}.png`) : '';
}
