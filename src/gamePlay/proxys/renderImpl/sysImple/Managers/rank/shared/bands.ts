import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';

/** Places that get the same rewards, as `RankRwdsCell` shows them. */
export interface Band {
  /** The last of its places. */
  rank: number;
  /** "4 - 10"; none for a single place. */
  rankDesc?: string;
  rwds: readonly ItemRecord[];
}

/** Bands out of the rows of a table, each of which names its last place, in rising order. */
export function bandsOf<R>(
  rows: readonly R[],
  lastOf: (row: R) => number,
  rewardsOf: (row: R) => ItemRecord[],
): Band[] {
  return rows.map((row, index) => {
    const before = rows[index - 1];
    const first = before === undefined ? 1 : lastOf(before) + 1;
    const rank = lastOf(row);
    const rankDesc = first === rank ? undefined : `${first} - ${rank}`;
    return { rank, rankDesc, rwds: rewardsOf(row) };
  });
}

/** The band of a place; none for whoever has no place, or one beyond the last band. */
export function bandAt<B extends Pick<Band, 'rank'>>(
  bands: readonly B[],
  place: number,
): B | undefined {
  return place > 0 ? bands.find(({ rank }) => place <= rank) : undefined;
}
