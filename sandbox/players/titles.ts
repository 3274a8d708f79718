import { readValues } from '../battle/values';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { Moments } from '../time/Moments';
import { ownerBonuses } from './strength';

interface Titles {
  /** With the second in which each is over, 0 for never. */
  owned: Map<number, number>;
  /** 0 for none. */
  worn: number;
}

const day = 86_400;
const rows = rowsOf('mydb_title_tbl');

/** When titles are over. */
export const titleEnds = new Moments();

export const titles = new PlayerState<Titles>(({ kind }) => {
  if (kind === 'new') return { owned: new Map(), worn: 0 };
  const first = new Map([
    [1, 0],
    [2, 0],
  ]);
  if (kind !== 'rich') return { owned: first, worn: 1 };
  const end = seconds() + 7 * day;
  titleEnds.add(end);
  return { owned: new Map([...first, [3, 0], [5, end]]), worn: 3 };
});

// Every hero gains by every title.
ownerBonuses.push((player) =>
  [...titles.of(player).owned.keys()].map((id) => readValues(rows.get(id)!.称号属性)),
);
