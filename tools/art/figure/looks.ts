import { readFileSync } from 'node:fs';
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

export const castFile = 'resources/art/figures.tsv';

export function readCast(): CastRow[] {
  const [header = '', ...lines] = readFileSync(castFile, 'utf8').trim().split('\n');
  const columns = header.split('\t');
  return lines.map((text) => {
    const cells = text.split('\t');
    return Object.fromEntries(
      columns.map((column, i) => [column, cells[i] ?? '']),
    ) as unknown as CastRow;
  });
}
