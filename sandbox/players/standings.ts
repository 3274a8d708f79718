import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Sandbox } from '../Sandbox';
import { rankedBy } from './people';
import { Resident } from './Resident';
import { rankings } from './rankings';
import { level, wealthOf } from './wealth';

/** How somebody stands in the arena in this season. */
interface Standing {
  points: number;
  fights: number;
  /** The last box that was opened. */
  box: number;
  /** Fights won in a row. */
  streak: number;
}

const start = 1000;
const pointsOfLevel = 12;
const levelOfStart = 16;

const arena = 1000;

/** What players begin a season with; residents have fought already, the stronger the better. */
function firstStanding(player: Player): Standing {
  if (!(player instanceof Resident)) return { points: start, fights: 0, box: 0, streak: 0 };
  const fights = wealthOf(player, level);
  const points = start + pointsOfLevel * (fights - levelOfStart);
  return { points, fights, box: 0, streak: 0 };
}

export const standings = new PlayerState(firstStanding);

export function beginSeason(player: Player): void {
  standings.set(player, firstStanding(player));
}

const pointsOf = (player: Player) => standings.of(player).points;

/** Everybody who has fought in this season, the first place first. */
export function ranked(server: Sandbox): Player[] {
  return rankedBy(server, pointsOf).filter((one) => standings.of(one).fights > 0);
}

/** From 1; -1 for whoever has not fought yet. */
export function placeOf(player: Player): number {
  const index = ranked(player.server).indexOf(player);
  return index < 0 ? -1 : index + 1;
}

rankings.set(arena, (player) => (standings.of(player).fights > 0 ? pointsOf(player) : 0));
