import type { Label, Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from '../item/ItemIconCell';

export interface Cost extends ItemRecord {
  /** What the bag holds, and what is needed. */
  count: number;
  needCnt: number;
}

/** A material with how much of it there is and is needed. */
export class CostItem extends ItemIconCell<Cost, { imgIcon: Sprite; labCost: Label }> {
  protected override showRecord(cost: Cost): void {
    const { imgIcon, labCost } = this.controls;
    this.showIcon(imgIcon, cost);
    labCost.text = `${cost.count}/${cost.needCnt}`;
    labCost.color = cost.count >= cost.needCnt ? '#00ff00' : '#ff0000';
  }
}
