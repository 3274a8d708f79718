import type { Box, Label, Picture } from '#engine';
import { numbered } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { showStars } from './showStars';

interface Controls {
  boxDock: Box;
  labName: Label;
  labCP: Label;
  imgStar0: Picture;
  imgStar1: Picture;
  imgStar2: Picture;
}

export interface WarMember extends netData.stClanBattleMemberInfo {
  index: number;
}

/** Somebody who stands for a clan; the rows lie left and right by turns. */
export class CBMemCell extends Cell<WarMember, Controls> {
  protected override showRecord({ index, szName, scoreVal, starVal }: WarMember): void {
    const { boxDock, labName, labCP } = this.controls;
    boxDock.x = index % 2 === 0 ? 0 : this.width - boxDock.width;
    labName.text = szName;
    labCP.text = StrTools.getCurrencyStr(scoreVal);
    showStars(numbered(this.controls, 'imgStar'), starVal);
  }
}
