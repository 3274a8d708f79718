import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { SysRef } from '../../../SysRef';
import { showRank } from '../../Others/runtime/showRank';
import { MyClanData } from '../MyClanData';

interface Controls {
  imgRank: Picture;
  labRank: Label;
  labLev: Label;
  labName: Label;
  labCP: Label;
  imgStage: EditorImg;
  labScore: Label;
}

interface RankedClan extends netData.stCBClanRank {
  rank: number;
}

/** A clan in the ranks; without a record it is the own one, which takes no part. */
export class CBClanRankCell extends Cell<RankedClan, Controls> {
  protected override showRecord({ rank, nLev, szName, scoreVal, dwVal }: RankedClan): void {
    const { imgRank, labRank, labLev, labName, labCP, imgStage, labScore } = this.controls;
    showRank(rank, imgRank, labRank, '未上榜');
    labLev.text = nLev;
    labName.text = szName;
    labCP.text = StrTools.getCurrencyStr(scoreVal);
    const stage = SysRef.clanBattleManager.getStageOfScore(dwVal);
    imgStage.resID = pictureFile(stage?.icon);
    labScore.text = dwVal;
  }

  protected override showNothing(): void {
    const { imgRank, labRank, labLev, labName, labCP, imgStage, labScore } = this.controls;
    showRank(0, imgRank, labRank, '未参与');
    labLev.text = MyClanData.ClanDB?.dwLevel ?? '';
    labName.text = MyClanData.ClanName;
    labCP.text = labScore.text = '0';
    imgStage.resID = '';
  }
}
