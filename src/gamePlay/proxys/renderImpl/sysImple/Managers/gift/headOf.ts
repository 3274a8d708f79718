import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Partner } from '../arena/PartnerItem';

/** A hero without a level, whose screen a tap opens; none for one that the tables do not know. */
export function headOf(heroId: number): Partner | null {
  const tpl = TplTable.getTbl(TplType.CARD).findTplInfo(heroId);
  return tpl && { tpl, onlyId: MyLogicData.data.OnlyId, lev: 0, tips: true };
}
