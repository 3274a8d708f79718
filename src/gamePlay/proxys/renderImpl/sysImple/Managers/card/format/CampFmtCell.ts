import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import type { HTMLBox } from '../../Others/runtime/HTMLBox';
import { CardCamp } from '../type/CardCamp';
import type { CampBonus } from './campBonus';

interface Controls {
  imgCamp: IconApe;
  labCamp: Label;
  listFmts: List<HTMLBox>;
}

/** The steps of a camp's bonus; the one that the line-up has reached is green. */
export class CampFmtCell extends Cell<CampBonus, Controls> {
  protected override showRecord({ camp, fmts, actived }: CampBonus): void {
    const { imgCamp, labCamp, listFmts } = this.controls;
    imgCamp.resID = CardCamp.getFlagRes(camp);
    imgCamp.gray = !actived;
    labCamp.text = CardCamp.getFmtName(camp);
    listFmts.array = fmts.map((row) => {
      return {
        desc: StrTools.formatHTML(row.desc, row === actived ? textColor.jade : textColor.faded),
      };
    });
  }
}
