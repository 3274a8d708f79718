import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CoinType } from '../../shop/CoinType';
import { CardTool } from '../cardBase/CardTool';
import type { CardLevInfo } from '../tpl/CardLevTpl';

/** What decides how far a hero can rise. */
export interface Growth {
  level: number;
  tier: number;
  star: number;
  /** Levels that tasks on the way to the next star have added. */
  addLev: number;
}

/** The next level of a hero: none at the top, else whether it is open, or waits for a tier. */
export interface NextLevel {
  row: CardLevInfo | null;
  open: boolean;
  wantsTier: boolean;
}

/** Several levels that the player can pay at once. */
export interface LevelSteps {
  costs: readonly [number, number];
  count: number;
}

const highestTier = 6;
const levelsAtOnce = 5;

/** Null above the highest level. */
function levelRow(level: number): CardLevInfo | null {
  return TplTable.getTbl(TplType.CARD_LEV).findTplInfo(level);
}

/** What a level costs by `CoinType`; the table numbers the currencies in another way. */
export function levelCosts(level: number): AttrEntry[] {
  return (levelRow(level)?.cost2 ?? []).map(({ type, value }) => {
    return { type: CoinType.getTypeByNewWealthType(type), value };
  });
}

/** The highest level that the star allows, whatever the tier is now. */
function topLevel({ star, addLev }: Growth): number {
  const tiers = TplTable.getTbl(TplType.CARD_QUA).getTplUnits({ star });
  const tier = tiers.at(-1)?.id ?? highestTier;
  return (CardTool.getMaxLev(tier, star) ?? 0) + addLev;
}

export function nextLevel(growth: Growth): NextLevel {
  const { level, tier, star } = growth;
  const row = levelRow(level + 1);
  if (!row || level >= topLevel(growth)) return { row, open: false, wantsTier: false };
  const open = row.star - row.task <= star && row.insqua <= tier;
  return { row, open, wantsTier: !open && row.insqua > tier };
}

/** The levels that one tap brings; null when it brings one at most. */
export function levelSteps(growth: Growth, owned: (coin: number) => number): LevelSteps | null {
  const cap = (CardTool.getMaxLev(growth.tier, growth.star) ?? 0) + growth.addLev;
  const costs: [number, number] = [0, 0];
  let count = 0;
  while (count < levelsAtOnce) {
    const level = growth.level + count + 1;
    const [first, second] = levelCosts(level);
    if (!first || !second || level > cap) break;
    const next = [costs[0] + first.value, costs[1] + second.value] as const;
    if (next[0] > owned(first.type) || next[1] > owned(second.type)) break;
    costs[0] = next[0];
    costs[1] = next[1];
    count++;
  }
  return costs[0] > 0 ? { costs, count } : null;
}
