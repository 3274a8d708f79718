import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { RoundImg } from '#src/game/bry/render/sysTools/comp/RoundImg';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { showRank } from '../../Others/runtime/showRank';

interface Controls {
  imgRank: Picture;
  labRank: Label;
  head: RoundImg;
  name: Label;
  valSend: Label;
  numSend: Label;
}

export interface RankedSender extends netData.pbClanRedPackChartSingle {
  rank: number;
}

/** Somebody who has sent red bags. */
export class ClanRBRankCell extends Cell<RankedSender, Controls> {
  protected override showRecord(sender: RankedSender): void {
    const { imgRank, labRank, head, name, valSend, numSend } = this.controls;
    showRank(sender.rank, imgRank, labRank, '');
    head.resID = SexType.toPortrait(sender.btsex);
    name.text = sender.playername;
    valSend.text = `发放总价值：${sender.totalvalue}`;
    numSend.text = `发放红包数：${sender.totalnum}`;
  }
}
