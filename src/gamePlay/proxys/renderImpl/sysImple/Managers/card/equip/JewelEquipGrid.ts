import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { openDoor } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { CardEquipGrid, type EquipSlot } from './CardEquipGrid';
import type { WornItem } from './CardEquipManager';

export interface JewelSlot extends EquipSlot {
  /** Those of the hero, and the level of the world. */
  star: number;
  worldLev: number;
}

/** The slot for a hero's jewel, which opens with stars and with the world. */
export class JewelEquipGrid extends CardEquipGrid<JewelSlot> {
  protected override showRecord(slot: JewelSlot): void {
    super.showRecord(slot);
    const { lock } = this.controls;
    if (lock) lock.visible = refusalOf(slot) !== '';
  }

  protected override choose(): void {
    const refusal = this.dataSource ? refusalOf(this.dataSource) : '';
    if (refusal) SendMsgTools.message(refusal);
    else super.choose();
  }

  protected override showTip(equip: WornItem): void {
    openDoor('showJewelTip', equip, true, false);
  }
}

function refusalOf({ star, worldLev }: JewelSlot): string {
  const { cardStar, worldLev: needed } = SysRef.jewelMan;
  if (star < cardStar) return `英雄${cardStar}星开启`;
  return worldLev < needed ? `世界等级${needed}级开启` : '';
}
