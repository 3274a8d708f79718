import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { AttrType } from '../attr/AttrType';
import type { EquipSuitInfo } from '../card/equip/EquipSuitTpl';

interface SuitStep {
  step: EquipSuitInfo;
  /** The hero wears enough pieces for it. */
  lit: boolean;
}

/** What a number of pieces of a suit gives. */
export class SuitStepCell extends Cell<SuitStep, { labName: Label; labAttr: Label }> {
  protected override showRecord({ step, lit }: SuitStep): void {
    const { labName, labAttr } = this.controls;
    labName.text = `◆ ${step.desc}`;
    labAttr.text = step.attrs.map(textOf).join('  ');
    labAttr.x = labName.x + labName.textWidth + 16;
    labName.color = labAttr.color = lit ? textColor.good : textColor.onPaperSoft;
  }
}

function textOf({ type, value }: AttrEntry): string {
  return `${AttrType.toName(type, false)} ${AttrType.toStr(type, value)}`;
}
