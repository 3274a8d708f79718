import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { KRLevInfo } from './KRLevTpl';

type Summary = netData.stReturnDuanweiMainUIData;

interface TierProgress {
  /** Points inside the tier, and those that fill it. */
  points: number;
  span: number;
  next: KRLevInfo | null;
}

/** None for a tier that the table lacks. */
export function tierOf(id: number): KRLevInfo | null {
  return TplTable.getTbl(TplType.KINGS_ROAD_LEV).findTplInfo(id);
}

/** How far somebody with so many points of the season has come in a tier. */
export function progressIn(tier: number, total: number): TierProgress {
  const next = tierOf(tier + 1);
  return {
    points: total - (tierOf(tier - 1)?.totalPoints ?? 0),
    span: (next ?? tierOf(tier))?.reqPoints ?? 0,
    next,
  };
}

/** How much of a bar that is. */
export function shareOf(points: number, span: number): number {
  return span > 0 ? Math.min(Math.max(points / span, 0), 1) : 0;
}

/** What is left of the promotion series; empty for whoever is in none. */
export function seriesText({ dwIndex, dwVal, nGradePlayNum, nGradeWins }: Summary): string {
  const { points, span, next } = progressIn(dwIndex, dwVal);
  if (!next || points < span) return '';
  const [wins = 0, fights = 0] = tierOf(dwIndex)?.upLevReq ?? [];
  return `当前为升段状态，需${fights - nGradePlayNum}场${wins - nGradeWins}胜可升段`;
}

/** The next tier with a reward for whoever reaches it; else the last one that was rewarded. */
export function rewardedTier(claimed: number): KRLevInfo | null {
  for (let id = claimed + 1, tier = tierOf(id); tier; tier = tierOf(++id)) {
    if (tier.levRwdStr !== '0') return tier;
  }
  return tierOf(claimed);
}

/** How many matches can be bought at a VIP level. One that the table does not name may buy all. */
export function mostPurchases(vip: number): number {
  const table = TplTable.getTbl(TplType.KINGS_ROAD_BUY_CHLG);
  const own = table.getTplUnits({ reqVIPLev: vip });
  const rows = own.length > 0 ? own : table.getTplUnits();
  return Math.max(0, ...rows.map(({ id }) => id));
}
