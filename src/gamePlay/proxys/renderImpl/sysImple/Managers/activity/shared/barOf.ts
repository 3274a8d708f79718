/** How the steps over a bar stand, from the bar's left end on. */
interface Steps {
  /** The length of the bar before the first one is reached. */
  start: number;
  /** The place of the first one. */
  first: number;
  /** From one to the next. */
  pitch: number;
  /** The length of the bar once all have been reached. */
  whole: number;
}

/**
 * The bar ends at the next step that has not been reached, and is filled up to where the count stands
 * between the last one and that.
 */
export function barOf(
  count: number,
  needed: readonly number[],
  { start, first, pitch, whole }: Steps,
): { width: number; value: number } {
  const next = needed.findIndex((step) => count < step);
  if (next < 0) return { width: whole, value: 1 };
  const before = needed[next - 1];
  if (before === undefined) return { width: start, value: count / needed[0]! };
  const length = first + next * pitch;
  const share = (count - before) / (needed[next]! - before);
  return { width: length, value: (length - pitch + share * pitch) / length };
}
