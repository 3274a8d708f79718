import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import type { StatusRecord } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';

interface Controls {
  imgIcon: IconApe;
  /** How often the status lies on its bearer. */
  labNum?: Label;
}

/** The icon of a status. */
export class BuffIconCell extends Cell<StatusRecord, Controls> {
  protected override showRecord({ templateInfo, statusplies }: StatusRecord): void {
    const { imgIcon, labNum } = this.controls;
    imgIcon.resID = templateInfo?.icon;
    if (labNum) labNum.text = statusplies ?? '';
  }
}
