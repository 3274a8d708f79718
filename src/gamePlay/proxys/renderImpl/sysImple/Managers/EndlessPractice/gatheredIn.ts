import type { EndlessInfo } from './EndlessTpl';

/** What the waves from the first one up to the present one have brought together, in one text. */
export function gatheredIn(waves: readonly EndlessInfo[], first: number, present: number): string {
  const sums = new Map<number, number>();
  for (const { wave, rwd } of waves) {
    if (wave < first || wave >= present) continue;
    for (const pair of rwd.split('|')) {
      const [id = 0, count = 0] = pair.split('_').map(Number);
      if (id) sums.set(id, (sums.get(id) ?? 0) + count);
    }
  }
  return [...sums]
    .sort(([a], [b]) => a - b)
    .map(([id, count]) => `${id}_${count}`)
    .join('|');
}
