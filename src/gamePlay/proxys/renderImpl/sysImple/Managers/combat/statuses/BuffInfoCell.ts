import type { Label, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { StatusRecord } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';

interface Controls {
  imgIcon: IconApe;
  labName: Label;
  labDesc: RichLabel;
  labRestRound: Label;
}

/** A status with what it does and how long it stays. */
export class BuffInfoCell extends Cell<StatusRecord, Controls> {
  protected override showRecord({ templateInfo, statusplies, dwRestRound }: StatusRecord): void {
    const { imgIcon, labName, labDesc, labRestRound } = this.controls;
    const { icon, name = '', desc = '' } = templateInfo ?? {};
    // A status without a time of its own is counted down from 0.
    const counts = dwRestRound !== undefined && dwRestRound > 0;
    imgIcon.resID = icon;
    labName.text = statusplies ? `${name}*${statusplies}` : name;
    labDesc.innerHTML = StrTools.formatHTML(desc);
    labRestRound.text = counts ? `${dwRestRound}回合后失效` : '';
  }
}
