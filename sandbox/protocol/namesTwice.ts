/**
 * Lists of kinds, in which one stands as often as it is meant, and the runes, about which their feature
 * has its own word.
 */
const others = ['stoneIds', 'Parm2Item', 'amulets'];

/** Whether a list of a request names one thing several times, which would then count several times. */
export function namesTwice(request: unknown): boolean {
  return Object.entries(request ?? {}).some(([field, list]) => {
    return Array.isArray(list) && !others.includes(field) && new Set(list).size < list.length;
  });
}
