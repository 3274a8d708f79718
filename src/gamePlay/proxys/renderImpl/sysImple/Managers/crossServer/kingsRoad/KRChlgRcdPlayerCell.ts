import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../../SysRef';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { sealOf } from './sealOf';
import { tierOf } from './tierProgress';

interface Controls {
  labName: Label;
  imgPort: IconApe;
  imgBorder: Picture;
  imgKRLev: IconApe;
  labRank: Label;
  labLev: Label;
  imgRst: Picture;
}

/** One of the two who have fought, as he stood then. */
export class KRChlgRcdPlayerCell extends Cell<netData.stDwrBattleSideDetail, Controls> {
  protected override showRecord(side: netData.stDwrBattleSideDetail): void {
    const { labName, imgPort, imgBorder, imgKRLev, labRank, labLev, imgRst } = this.controls;
    labName.text = SysRef.othersManager.getPlatformName(side.szName);
    imgPort.resID = FeatureTool.getIcon(side.headId);
    FeatureTool.setCosPortBorder(imgBorder, side.nHeadFarmeId);
    imgKRLev.resID = tierOf(side.dwId)?.icon ?? '';
    labRank.text = side.rank;
    labLev.text = side.lev;
    imgRst.skin = sealOf(side.win);
  }
}
