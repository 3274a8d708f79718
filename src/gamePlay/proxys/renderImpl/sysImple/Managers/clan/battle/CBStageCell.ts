import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { ItemTool } from '../../item/ItemTool';
import type { CBStageInfo } from './CBStageTpl';

interface Controls {
  imgStage: EditorImg;
  labScore: Label;
  listRwd: List;
}

/** A stage of the season: from how many points on, and what it brings. */
export class CBStageCell extends Cell<CBStageInfo, Controls> {
  protected override showRecord({ icon, scoreSec, seasonRwd }: CBStageInfo): void {
    const { imgStage, labScore, listRwd } = this.controls;
    imgStage.resID = pictureFile(icon);
    labScore.text = scoreSec[0];
    listRwd.array = ItemTool.splitAsItems(seasonRwd);
  }
}
