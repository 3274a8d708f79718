import type { Label, Sprite } from '#engine';
import { ItemIconCell } from '../../item/ItemIconCell';
import type { SkillCost } from './SkillCost';

/** An item that a skill costs: how many there are, and how many it takes. */
export class SkillLearnCost extends ItemIconCell<
  SkillCost,
  { ctn: Sprite; labName: Label; labCnt: Label }
> {
  protected override showRecord(cost: SkillCost): void {
    const { ctn, labName, labCnt } = this.controls;
    this.showIcon(ctn, { ...cost, dwCount: 1 });
    this.showName(labName, cost);
    labCnt.text = cost.cnt;
    labCnt.color = cost.color;
  }
}
