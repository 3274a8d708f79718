import { type Fight, undecided } from './sides';

/** What a place of a tree shows: a fight, or two winners whose fight is still to come. */
export type Pairing = Fight | Projection;

export interface Projection {
  attackername: string;
  enemyname: string;
  winside: typeof projected;
}

/** The result of a fight that the server has not told of yet. */
const projected = -1;

export const isReal = (pairing: Pairing): pairing is Fight => pairing.winside !== projected;

/** How many fights the first round of a group has, and of the last 4. */
export const groupFights = 4;
export const finalFights = 2;

/**
 * The tree of a group, or of the last 4, place by place: `first` fights in the first round, then half
 * as many, down to one. A fight that is missing shows the winners of the two before it.
 */
export function treeOf(fights: readonly Fight[], first: number): (Pairing | null)[] {
  const places = Array.from({ length: 2 * first - 1 }, (_, at) => at + 1);
  const known = places.map((place) => fights.findLast(({ groupindex }) => groupindex === place));
  return known.map((fight, at) => {
    if (fight) return fight;
    const before = 2 * (at - first);
    return before < 0 ? null : projectionOf(known[before], known[before + 1]);
  });
}

function projectionOf(one: Fight | undefined, other: Fight | undefined): Projection | null {
  const attackername = one && winnerOf(one);
  const enemyname = other && winnerOf(other);
  return attackername && enemyname ? { attackername, enemyname, winside: projected } : null;
}

function winnerOf({ winside, attackername, enemyname }: Fight): string | undefined {
  if (winside === undecided) return undefined;
  return winside === 0 ? attackername : enemyname;
}
