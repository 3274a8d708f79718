/** How the steps over a bar stand, from the bar's left end on. */
interface Steps {
  /** The middle of the first one. */
  first: number;
  /** From one middle to the next. */
  pitch: number;
  /** The width of one. */
  width: number;
}

/** The length of a bar that all steps have been reached on. */
const whole = 500;

/**
 * The bar ends at the next step that has not been reached, and is filled up to where the count stands
 * between the last one and that.
 */
export function barOf(
  count: number,
  needed: readonly number[],
  { first, pitch, width }: Steps,
): { width: number; value: number } {
  const next = needed.findIndex((step) => count < step);
  if (next < 0) return { width: whole, value: 1 };
  const before = needed[next - 1];
  if (before === undefined) {
    const length = first + width - (pitch - width) / 2;
    return { width: length, value: count / needed[0]! };
  }
  const length = first + next * pitch;
  const share = (count - before) / (needed[next]! - before);
  return { width: length, value: (length - pitch + share * pitch) / length };
}
