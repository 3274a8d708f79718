import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { showRank } from '../../Others/runtime/showRank';

interface Damage {
  rank: number;
  one?: netData.stClanBossDamageDB_rank;
}

/** One of the three who have hurt a boss most; the place may be free. */
export class ClanBossDmgCell extends Cell<
  Damage,
  { imgRank: Picture; labRank: Label; labName: Label; labDmg: Label }
> {
  protected override showRecord({ rank, one }: Damage): void {
    const { imgRank, labRank, labName, labDmg } = this.controls;
    showRank(rank, imgRank, labRank, '');
    labName.text = one ? StrTools.cutSrvSuffix(one.szname) : '虚位以待';
    labDmg.text = one ? StrTools.getCurrencyStr(one.damage) : '';
  }
}
