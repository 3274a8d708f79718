import { readRows } from '../../tables/readRows';
import type { Look } from './Look';

/** A row of the cast: the look with the numbers and words by which tables know the figure. */
export interface CastRow extends Look {
  /** Also the name of its portrait and of its skeleton. */
  id: string;
  name: string;
  /** Camp and job of heroes; empty for everybody else. */
  camp: string;
  job: string;
  /** How much larger than others it is in battles. */
  size: number;
}

/** Whoever leads others: the figure that it is like, and what it wears instead. */
interface BossRow extends Partial<Look> {
  id: string;
  like: string;
}

const bossSize = 1.3;

let cast: CastRow[] | undefined;

export function readCast(): CastRow[] {
  cast ??= withBosses(readRows<CastRow>('figures').map((row) => ({ ...row, size: 1 })));
  return cast;
}

function withBosses(figures: CastRow[]): CastRow[] {
  const bosses = readRows<BossRow>('bosses').map(({ like, ...row }) => {
    const own = Object.entries(row).filter(([, value]) => value !== '');
    const figure = figures.find(({ id }) => id === like);
    if (!figure) throw new Error(`The boss ${row.id} is like ${like}, which is no figure`);
    return { ...figure, ...Object.fromEntries(own), size: bossSize };
  });
  return [...figures, ...bosses];
}

export function lookOf(id: string): CastRow {
  const row = readCast().find((entry) => entry.id === id);
  if (!row) throw new Error(`No figure ${id} in the list of figures`);
  return row;
}
