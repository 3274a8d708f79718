/** Says how long the frames of a scrolling list take. */
export function framesOf(costs: readonly number[]): string {
  const sorted = costs.toSorted((a, b) => a - b);
  const middle = sorted[Math.floor(sorted.length / 2)]!.toFixed(1);
  return `${middle} ms a frame, the longest ${sorted.at(-1)!.toFixed(1)} ms`;
}
