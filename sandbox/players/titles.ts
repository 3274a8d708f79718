import { readValues } from '../battle/values';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { ownerBonuses } from './strength';

interface Titles {
  /** With the second in which each is over, 0 for never. */
  owned: Map<number, number>;
  /** 0 for none. */
  worn: number;
}

const day = 86_400;
const rows = rowsOf('mydb_title_tbl');

export const titles = new PlayerState<Titles>(({ kind }) => {
  if (kind === 'new') return { owned: new Map(), worn: 0 };
  const first = new Map([
    [1, 0],
    [2, 0],
  ]);
  if (kind !== 'rich') return { owned: first, worn: 1 };
  return { owned: new Map([...first, [3, 0], [5, seconds() + 7 * day]]), worn: 3 };
});

// Every hero gains by every title.
ownerBonuses.push((player) =>
  [...titles.of(player).owned.keys()].map((id) => readValues(rows.get(id)!.称号属性)),
);
