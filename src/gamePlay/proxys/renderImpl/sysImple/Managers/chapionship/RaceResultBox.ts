import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { path } from '#src/gamePlay/ui/chapionship/chapionParts';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { type Fighter, isOwn, undecided } from './sides';

interface Controls {
  imgHead: IconApe;
  imgBorder: Picture;
  labName: Label;
  labLev: Label;
  cp: Label;
  imgResult: Picture;
}

/** One of the two who fight, with the stamp of the result. */
export class RaceResultBox extends Cell<Fighter, Controls> {
  protected override showRecord({ name, lev, cp, head, sex, border, win, side }: Fighter): void {
    const { imgHead, imgBorder, imgResult, ...labels } = this.controls;
    const present = isOwn(name) ? (MyLogicData.role.name ?? name) : name;
    labels.labName.text = SysRef.othersManager.getPlatformName(present);
    labels.labLev.text = `${lev}级`;
    labels.cp.text = StrTools.getShortStr(cp);
    imgHead.resID = FeatureTool.getIcon(head, sex);
    FeatureTool.setCosPortBorder(imgBorder, border);
    imgResult.visible = win !== undecided;
    imgResult.skin = path(win === side ? 'tx_sheng.png' : 'tx_bai.png');
  }
}
