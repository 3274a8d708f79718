import type { Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconGridNameCellL } from '../Others/runtime/IconGridNameCellL';
import type { CombineStep } from './equipSteps';

interface Controls {
  boxItem: IconGridNameCellL;
  imgTip: Picture;
}

/** What a step gives, with a dot while the player has enough for it. */
export class EquipComBox extends Cell<CombineStep, Controls> {
  protected override showRecord(step: CombineStep): void {
    this.controls.boxItem.dataSource = step;
    this.controls.imgTip.visible = step.tip;
  }
}
