import type { Goods } from '../players/rewards';
import { rowsOf } from '../tables';

interface Tier {
  name: string;
  /** The points that fill it, counted from the beginning of the season. */
  full: number;
  /** The promotion series that leads out of it. */
  wins: number;
  fights: number;
  /** For whoever reaches it first in a season, and for all who stand there at its end. */
  firstReward: Goods;
  reward: Goods;
}

/** How far somebody has come in a season. */
export interface Progress {
  tier: number;
  points: number;
  /** Lost before the points are. */
  buffer: number;
  /** The promotion series, as far as it is fought. */
  series: { fights: number; wins: number };
}

const forWin = 25;
const forDefeat = 20;
const bufferForWin = 5;
const mostBuffer = 30;

/** What a promotion series costs that is not won. */
const forSeries = 30;

const unfought = { fights: 0, wins: 0 };

export const tiers: ReadonlyMap<number, Tier> = new Map(
  [...rowsOf('mydb_duanwei_tbl')].map(([id, row]) => {
    const [wins = 0, fights = 0] = row.升段赛胜利场数.split('_').map(Number);
    const rewards = { firstReward: row.首达奖励, reward: row.赛季奖励 };
    return [id, { name: row.段位名称, full: Number(row.需要积分), wins, fights, ...rewards }];
  }),
);

export const highestTier = Math.max(...tiers.keys());

/** The points with which a tier begins. */
export const baseOf = (tier: number): number => tiers.get(tier - 1)?.full ?? 0;

/** The tier in which somebody with so many points stands. */
export function tierAt(points: number): number {
  return [...tiers].find(([, { full }]) => points < full)?.[0] ?? highestTier;
}

/** Whoever has filled a tier fights for the next one. */
const isInSeries = ({ tier, points }: Progress) =>
  tier < highestTier && points >= tiers.get(tier)!.full;

export function afterFight(before: Progress, won: boolean): Progress {
  if (isInSeries(before)) return afterSeriesFight(before, won);
  return won ? afterWin(before) : afterDefeat(before);
}

function afterWin({ tier, points, buffer }: Progress): Progress {
  const limit = tier < highestTier ? tiers.get(tier)!.full : Infinity;
  return {
    tier,
    points: Math.min(points + forWin, limit),
    buffer: Math.min(buffer + bufferForWin, mostBuffer),
    series: unfought,
  };
}

function afterDefeat({ tier, points, buffer }: Progress): Progress {
  const covered = Math.min(buffer, forDefeat);
  const left = Math.max(points - forDefeat + covered, 0);
  const falls = left < baseOf(tier);
  return {
    tier: falls ? tier - 1 : tier,
    points: left,
    buffer: buffer - covered,
    series: unfought,
  };
}

/** It ends as soon as it is decided. */
function afterSeriesFight(before: Progress, won: boolean): Progress {
  const { tier, points, series } = before;
  const needed = tiers.get(tier)!;
  const wins = series.wins + Number(won);
  const fights = series.fights + 1;
  if (wins >= needed.wins) return { ...before, tier: tier + 1, series: unfought };
  if (fights - wins > needed.fights - needed.wins) {
    return { ...before, points: points - forSeries, series: unfought };
  }
  return { ...before, series: { fights, wins } };
}
