import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';

/** Why nothing can be done with a hero that is shown as its template describes it. */
export function whyOnlyShown({ CardID, Sign }: Card): string {
  if (CretType.isMonster(CardID)) return '怪物无法培养';
  const owned = CardTool.getCardsBySign(Sign).length > 0;
  return owned ? '此处仅供展示，请在英雄列表中培养' : '尚未拥有该英雄';
}
