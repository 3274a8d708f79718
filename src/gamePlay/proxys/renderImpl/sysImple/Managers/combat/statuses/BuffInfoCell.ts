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
    imgIcon.resID = icon;
    labName.text = statusplies ? `${name}*${statusplies}` : name;
    labDesc.innerHTML = StrTools.formatHTML(desc);
    labRestRound.text = dwRestRound ? `${dwRestRound}回合后失效` : '';
  }
}
