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
}

let cast: CastRow[] | undefined;

export function readCast(): CastRow[] {
  cast ??= readRows<CastRow>('figures');
  return cast;
}

export function lookOf(id: string): CastRow {
  const row = readCast().find((entry) => entry.id === id);
  if (!row) throw new Error(`No figure ${id} in the list of figures`);
  return row;
}
