import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { showRank } from '../Others/runtime/showRank';
import { isFull } from './joining';

interface Controls {
  imgRank: Picture;
  labRank: Label;
  htmlName: Label;
  htmlLev: Label;
  htmlMaster: Label;
  htmlNum: Label;
  labCP: Label;
}

/** A clan with its place among all. */
export class ClanBox2 extends Cell<netData.stClanSynopsis & { rank: number }, Controls> {
  protected override showRecord(clan: netData.stClanSynopsis & { rank: number }): void {
    const { imgRank, labRank, htmlName, htmlLev, htmlMaster, htmlNum, labCP } = this.controls;
    showRank(clan.rank, imgRank, labRank, '');
    htmlName.text = clan.strClanName;
    htmlLev.text = clan.clanLevel;
    htmlMaster.text = `族长:${clan.strClanMasterName}`;
    htmlNum.text = `${clan.clanMember}/${clan.clanMemberMax}`;
    htmlNum.color = isFull(clan) ? '#d8402f' : '#4a78a8';
    labCP.text = StrTools.getCurrencyStr(clan.scoreVal);
  }
}
