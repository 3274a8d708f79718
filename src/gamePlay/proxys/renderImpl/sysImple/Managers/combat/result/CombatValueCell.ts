import type { Label, Picture, ProgressBar } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { textColor } from '#src/gamePlay/ui/kit/theme';

export interface CombatValue {
  /** 1 damage, 2 healing, 3 blows taken. */
  type: number;
  value: number;
  /** The largest value on the hero's side. */
  maxValue: number;
  /** The player compares values of this kind. */
  chosen: boolean;
}

interface Controls {
  imgType: Picture;
  progValue: ProgressBar;
  labValue: Label;
}

/** One thing that a hero has done, as a bar. */
export class CombatValueCell extends Cell<CombatValue, Controls> {
  protected override showRecord({ type, value, maxValue, chosen }: CombatValue): void {
    const { imgType, progValue, labValue } = this.controls;
    imgType.skin = ResLoader.getFullResUrl('uiACBase', `img_tongji${type}.png`);
    progValue.skin = ResLoader.getFullResUrl('uiACBase', `progress__tongji${type}.png`);
    progValue.value = value / maxValue;
    labValue.text = value;
    labValue.color = chosen ? textColor.gold : textColor.onLacquer;
  }
}
