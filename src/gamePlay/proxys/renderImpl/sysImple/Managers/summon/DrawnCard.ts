import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import type { OperParam } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';

/** Heroes of this quality and above step out of their cards. */
const SHOW_QUA = QualityType.ORANGE;

/** Something that a summon has brought. */
export interface DrawnCard {
  item: ItemRecord;
  quality: number;
  /** None for fragments and other things. */
  hero: Card | null;
  /** The player had nobody of this name before. */
  isNew: boolean;
  /** Steps out of its card, unless it has done so already. */
  isRare: boolean;
}

/** What the result of a summon lists, in its order; what the tables lack is left out. */
export function drawnCards({ errItems = [], operItems = [] }: OperParam): DrawnCard[] {
  if (operItems.length === 0) return [];
  return errItems.flatMap((id, index) => {
    const item = itemOf(Number(id), Number(operItems[index] ?? 1));
    if (item.templateInfo) return [drawnCard(item)];
    alertDevelopers(`表中没找到 --> ${id}`, 'CardAniPanel');
    return [];
  });
}

function drawnCard(item: ItemRecord): DrawnCard {
  const { cardID, isPatch, quality } = item.templateInfo!;
  const row = !isPatch && cardID && TplTable.getTbl(TplType.CARD).findTplInfo(cardID);
  const hero = row ? CardTool.getNewCard(cardID) : null;
  return {
    item,
    quality,
    hero,
    isNew: hero !== null && CardTool.getCardsBySign(hero.Sign).length === 0,
    isRare: hero !== null && quality >= SHOW_QUA,
  };
}
