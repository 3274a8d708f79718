/** A moment in seconds and what holds then. */
export type Key = readonly [time: number, value: number];

/**
 * A smooth way through keys that never goes beyond them: it rests where it turns back, and comes
 * and goes softly. With a `cycle` it closes in itself after that many seconds.
 */
export function curve(keys: readonly Key[], cycle = 0): (time: number) => number {
  const all = cycle > 0 ? closed(keys, cycle) : keys;
  const slopes = all.map((_, index) => slopeAt(all, index));
  return (time) => {
    const next = all.findIndex((key) => key[0] > time);
    if (next === 0) return all[0]![1];
    if (next < 0) return all.at(-1)![1];
    return between(all[next - 1]!, all[next]!, slopes[next - 1]!, slopes[next]!, time);
  };
}

/** With the neighbours from the cycles before and after. */
function closed(keys: readonly Key[], cycle: number): Key[] {
  return [-1, 0, 1].flatMap((turn) =>
    keys.map(([time, value]): Key => [time + turn * cycle, value]),
  );
}

function slopeAt(keys: readonly Key[], index: number): number {
  const before = keys[index - 1];
  const [time, value] = keys[index]!;
  const after = keys[index + 1];
  if (!before || !after) return 0;
  const come = (value - before[1]) / (time - before[0]);
  const go = (after[1] - value) / (after[0] - time);
  return come * go <= 0 ? 0 : (2 * come * go) / (come + go);
}

function between(from: Key, to: Key, slopeFrom: number, slopeTo: number, time: number): number {
  const length = to[0] - from[0];
  const t = (time - from[0]) / length;
  const rest = 1 - t;
  return (
    from[1] * (1 + 2 * t) * rest * rest +
    slopeFrom * length * t * rest * rest +
    to[1] * t * t * (3 - 2 * t) -
    slopeTo * length * t * t * rest
  );
}
