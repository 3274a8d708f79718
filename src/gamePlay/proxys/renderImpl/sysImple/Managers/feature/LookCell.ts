import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import type { LookChoice } from './LookChoice';

interface Controls {
  icon: IconApe;
  /** Marks what is worn. */
  tip: Sprite;
  /** Lies over what is locked; without it the icon is grey. */
  imgMask?: Sprite;
}

/** A portrait or a figure to choose. */
export class LookCell extends Cell<LookChoice, Controls> {
  protected override showRecord({ icon: picture, open, worn }: LookChoice): void {
    const { icon, tip, imgMask } = this.controls;
    icon.resID = picture;
    tip.visible = worn;
    if (imgMask) imgMask.visible = !open;
    else icon.gray = !open;
  }
}
