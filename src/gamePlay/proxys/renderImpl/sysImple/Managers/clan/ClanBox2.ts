import type { Label, Picture, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { showRank } from '../Others/runtime/showRank';
import { isFull } from './joining';

interface Controls {
  imgRank: Picture;
  labRank: Label;
  htmlName: RichLabel;
  htmlLev: RichLabel;
  htmlMaster: RichLabel;
  htmlNum: RichLabel;
  labCP: Label;
}

/** A clan with its place among all. */
export class ClanBox2 extends Cell<netData.stClanSynopsis & { rank: number }, Controls> {
  protected override showRecord(clan: netData.stClanSynopsis & { rank: number }): void {
    const { imgRank, labRank, htmlName, htmlLev, htmlMaster, htmlNum, labCP } = this.controls;
    showRank(clan.rank, imgRank, labRank, '');
    htmlName.innerHTML = RTTool.cStr(clan.strClanName, textColor.onPaper);
    htmlLev.innerHTML = RTTool.cStr(clan.clanLevel, textColor.onPaper);
    htmlMaster.innerHTML = RTTool.cStr(`族长:${clan.strClanMasterName}`, textColor.onPaperSoft);
    const color = isFull(clan) ? '#d8402f' : '#4a78a8';
    htmlNum.innerHTML = RTTool.cStr(`${clan.clanMember}/${clan.clanMemberMax}`, color);
    labCP.text = StrTools.getCurrencyStr(clan.scoreVal);
  }
}
