import type { Label, Picture } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { RoundImg } from '#src/game/bry/render/sysTools/comp/RoundImg';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { SysRef } from '../../../SysRef';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import { showRank } from '../../Others/runtime/showRank';

interface Controls {
  imgRank: Picture;
  labRank: Label;
  imgPort: RoundImg;
  labName: Label;
  labCP: Label;
  labContr: Label;
}

interface RankedPlayer extends netData.stCBPlayerRank {
  rank: number;
}

/** A player in the ranks; without a record it is the own one, who takes no part. */
export class CBPlayerRankCell extends Cell<RankedPlayer, Controls> {
  protected override showRecord({ rank, headId, szName, scoreVal, dwVal }: RankedPlayer): void {
    const { imgRank, labRank, imgPort, labName, labCP, labContr } = this.controls;
    showRank(rank, imgRank, labRank, '未上榜');
    imgPort.resID = FeatureTool.getIcon(headId);
    labName.text = szName;
    labCP.text = StrTools.getCurrencyStr(scoreVal);
    labContr.text = dwVal;
  }

  protected override showNothing(): void {
    const { imgRank, labRank, imgPort, labName, labCP, labContr } = this.controls;
    showRank(0, imgRank, labRank, '未参与');
    imgPort.resID = SexType.getMyIcon();
    labName.text = LoginInfo.loginRole;
    labCP.text = StrTools.getCurrencyStr(SysRef.cardFormatManager.getCP(0));
    labContr.text = '0';
  }
}
