import type { Label, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { CardTool } from '../../card/cardBase/CardTool';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import { sealOf } from './sealOf';

interface FightSide extends netData.pbFightBriefingPlayer {
  bWin: boolean;
}

interface Controls {
  imgRst: Picture;
  listCard: List<FlatCardGrid>;
  labCP: Label;
}

const relicPlace = -1;

/** One side of a fight with its heroes. */
export class KRFightRcdPlayerCell extends Cell<FightSide, Controls> {
  protected override showRecord({ bWin, fightobjs, fightscore }: FightSide): void {
    const { imgRst, listCard, labCP } = this.controls;
    const heroes = fightobjs.filter(({ fightpos }) => fightpos !== relicPlace);
    imgRst.skin = sealOf(bWin);
    labCP.text = StrTools.getShortStr(fightscore);
    listCard.array = heroes.map(({ cardid, cardlev }) => CardTool.genCard(cardid, cardlev));
  }
}
