import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { Dice } from '../battle/Dice';
import type { Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { hasOpened, openingOf } from '../players/openings';
import { rankedBy } from '../players/people';
import { Resident } from '../players/Resident';
import { highestLevel, level, wealthOf } from '../players/wealth';
import type { Sandbox } from '../Sandbox';
import { Cycle } from '../time/Cycle';
import { day } from '../time/zone';
import { afterFight, baseOf, highestTier, type Progress, tierAt, tiers } from './progress';

/** What somebody has done in one season. */
export interface Standing extends Progress {
  bestTier: number;
  bestPoints: number;
  /** The highest tier whose first reward was taken. */
  claimed: number;
  fights: number;
  wins: number;
  /** Wins in a row. */
  streak: number;
  bestStreak: number;
  /** In one fight. */
  mostDamage: number;
  /** Of all opponents the one with the highest power. */
  strongest: Side | null;
}

export const isMember = (player: Player): boolean => hasOpened(player, FunID.KINGS_ROAD);

/** A season has two halves. The first one began on a Monday. */
const half = 14 * day;
export const seasons = new Cycle([half, half], Date.parse('2024-01-01T00:00+08:00') / 1000);

/** A new season begins so many tiers lower. */
const tiersLost = 2;

/** The best residents have more points than the highest tier takes. */
const mostPoints = tiers.get(highestTier)!.full + 200;

/** By the numbers of the seasons. */
const standings = new PlayerState(() => new Map<number, Standing>());

/** The first season has the number 1, also before it. */
export const seasonNow = (): number => Math.max(seasons.round + 1, 1);

/** How somebody stood in a season; nothing for whoever had no part in it. Residents always have. */
export function standingIn(player: Player, season: number): Standing | undefined {
  const known = standings.of(player);
  if (!known.has(season) && player instanceof Resident && isMember(player)) {
    known.set(season, veteran(player, season));
  }
  return known.get(season);
}

export function standingOf(player: Player): Standing {
  const season = seasonNow();
  const known = standingIn(player, season);
  if (known) return known;
  const last = standingIn(player, season - 1);
  const begun = newStanding(Math.max((last?.tier ?? 1) - tiersLost, 1));
  standings.of(player).set(season, begun);
  return begun;
}

function newStanding(tier: number): Standing {
  return {
    tier,
    points: baseOf(tier),
    buffer: 0,
    series: { fights: 0, wins: 0 },
    bestTier: tier,
    bestPoints: baseOf(tier),
    claimed: 0,
    fights: 0,
    wins: 0,
    streak: 0,
    bestStreak: 0,
    mostDamage: 0,
    strongest: null,
  };
}

/** Residents come as far as their level carries them, with some luck. */
function veteran(player: Resident, season: number): Standing {
  const dice = new Dice(player.id + 1000 * season);
  const first = openingOf(FunID.KINGS_ROAD);
  const strength = (wealthOf(player, level) - first) / (highestLevel - first);
  const points = Math.round(mostPoints * strength * dice.between(0.85, 1));
  const tier = tierAt(points);
  const fights = 10 + Math.round(points / 20);
  const wins = Math.round(fights * dice.between(0.5, 0.7));
  const bestStreak = Math.round(dice.between(2, 9));
  return {
    ...newStanding(tier),
    points,
    bestPoints: points,
    fights,
    wins,
    bestStreak,
    mostDamage: Math.round(points * dice.between(400, 900)),
  };
}

export function countFight(standing: Standing, won: boolean, damage: number, rival: Side): void {
  const { strongest } = standing;
  Object.assign(standing, afterFight(standing, won));
  standing.fights++;
  standing.wins += Number(won);
  standing.streak = won ? standing.streak + 1 : 0;
  standing.bestStreak = Math.max(standing.bestStreak, standing.streak);
  standing.bestTier = Math.max(standing.bestTier, standing.tier);
  standing.bestPoints = Math.max(standing.bestPoints, standing.points);
  standing.mostDamage = Math.max(standing.mostDamage, damage);
  if (!strongest || rival.score! > strongest.score!) standing.strongest = rival;
}

/** Everybody who has fought in a season, the first place first. */
export function rankedIn(server: Sandbox, season: number): Player[] {
  const ranked = rankedBy(server, (one) => standingIn(one, season)?.points ?? -1);
  return ranked.filter((one) => standingIn(one, season)?.fights);
}

/** From 1; 0 for whoever has not fought. */
export function placeIn(player: Player, season: number): number {
  return rankedIn(player.server, season).indexOf(player) + 1;
}

/** The place that so many points bring, from 1, also to those who are in no ranking. */
export function placeWith(server: Sandbox, points: number): number {
  const season = seasonNow();
  return (
    1 + rankedIn(server, season).filter((one) => standingIn(one, season)!.points > points).length
  );
}
