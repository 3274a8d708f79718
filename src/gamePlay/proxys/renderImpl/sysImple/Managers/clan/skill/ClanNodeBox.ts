import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';

interface Controls {
  icon: EditorImg;
  num: Label;
}

export interface SkillSign {
  /** Name of the icon. */
  icon: string;
  text: string | number;
  lit: boolean;
}

/** A node or a talent: grey until it is learnt. */
export class ClanNodeBox extends Cell<SkillSign, Controls> {
  protected override showRecord({ icon, text, lit }: SkillSign): void {
    const { controls } = this;
    controls.icon.resID = pictureFile(icon);
    controls.icon.gray = !lit;
    controls.num.text = text;
  }
}
