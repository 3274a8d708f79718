import type { PracticeTowerInfo } from './PracticeTowerTpl';

/** A floor as the list shows it. */
export interface TowerFloor extends PracticeTowerInfo {
  com: boolean;
  /** The one to fight next. */
  curFloor: boolean;
  /** Seen, but not to be entered yet. */
  maxFloor: boolean;
}

/**
 * The floors around the player, the highest first: what is cleared, the next one, and one more; two of
 * these at the beginning. The last row of the table is only ever seen.
 */
export function floorsAround(rows: readonly PracticeTowerInfo[], topfloor: number): TowerFloor[] {
  const limit = topfloor === 0 ? 3 : topfloor + 2;
  const last = Math.max(...rows.map(({ index }) => index));
  const shown = rows.filter(({ index }) => index <= limit).sort((a, b) => b.index - a.index);
  return shown.map((row) => {
    const com = row.index <= topfloor;
    const curFloor = row.index === topfloor + 1 && row.index < last;
    return { ...row, com, curFloor, maxFloor: !com && !curFloor };
  });
}
