import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { textColor } from '#src/gamePlay/ui/theme';
import type { EquipSuitInfo } from '../card/equip/EquipSuitTpl';

interface SuitStep {
  step: EquipSuitInfo;
  /** The hero wears enough pieces for it. */
  lit: boolean;
}

/** What a number of pieces of a suit gives. */
export class SuitStepCell extends Cell<SuitStep, { labName: Label }> {
  protected override showRecord({ step, lit }: SuitStep): void {
    const { labName } = this.controls;
    labName.text = `◆ ${step.desc}`;
    labName.color = lit ? textColor.good : textColor.onPaperSoft;
  }
}
