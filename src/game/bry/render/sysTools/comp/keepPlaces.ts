import type { Sprite } from '#engine';

/** The rows that lists show, by their keys, as long as they can be seen. */
const shown = new WeakMap<Sprite, readonly unknown[]>();

/**
 * For rows whose order follows from what the player does with them, such as sold ones at the end. Those that
 * the list shows already stay where they are until it is opened again: the next tap in the same place is
 * for the same row. Rows are known by their keys, as they may be made anew.
 */
export function keepPlaces<T>(
  list: Sprite,
  inOrder: readonly T[],
  keyOf: (row: T) => unknown,
): T[] {
  if (!list.stage) return [...inOrder];
  const before = shown.get(list) ?? [];
  if (!shown.has(list)) list.once('undisplay', null, () => shown.delete(list));
  const placeOf = (row: T) => {
    const place = before.indexOf(keyOf(row));
    return place < 0 ? before.length : place;
  };
  const rows = inOrder.toSorted((a, b) => placeOf(a) - placeOf(b));
  shown.set(list, rows.map(keyOf));
  return rows;
}
