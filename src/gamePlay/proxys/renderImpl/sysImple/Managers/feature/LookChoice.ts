import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CardTool } from '../card/cardBase/CardTool';
import type { CardInfo } from '../card/tpl/CardTpl';
import type { FeatureInfo } from './FeatureTpl';

/** A portrait or a figure that players can take. */
export interface LookChoice {
  row: FeatureInfo;
  /** The hero that unlocks it, if one does. */
  hero: CardInfo | null;
  icon: string;
  worn: boolean;
  open: boolean;
}

export function heroOf({ free, cardID }: FeatureInfo): CardInfo | null {
  return free || !cardID ? null : TplTable.getTbl(TplType.CARD).findTplInfo(cardID);
}

/** Whether the player has the hero that a row asks for, at a star or at any. */
export function hasHero({ req: [sign] }: FeatureInfo, star = 0): boolean {
  return CardTool.getCardsBySign(sign).some((card) => card.Star >= star);
}

/** What is worn, then what the player has; then by heroes, which stand behind all others. */
export function inOrder(choices: readonly LookChoice[]): LookChoice[] {
  const rank = ({ row, hero, worn, open }: LookChoice) => [
    Number(!worn),
    Number(!open),
    Number(!!hero),
    hero?.quality ?? 0,
    hero?.id ?? row.id,
  ];
  return [...choices].sort((a, b) => {
    const [mine, other] = [rank(a), rank(b)];
    const at = mine.findIndex((value, index) => value !== other[index]);
    return at < 0 ? 0 : mine[at]! - other[at]!;
  });
}
