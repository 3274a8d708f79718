/** Maps the fraction of time that has passed to the fraction of the way that is done. */
export type EaseFunction = (t: number) => number;

/**
 * With this value `backIn` first falls to about -0.1, near t = 0.42, and `backOut` rises to about
 * 1.1.
 */
const overshoot = 1.70158;

/**
 * Four parabolas that meet at 1; between the meetings the value dips to 0.75, 0.9375 and 0.984375.
 */
function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

export const Ease = {
  linear: (t) => t,
  circIn: (t) => 1 - Math.sqrt(1 - t * t),
  circOut: (t) => Math.sqrt(1 - (t - 1) ** 2),
  circInOut: (t) =>
    t < 0.5 ? (1 - Math.sqrt(1 - 4 * t * t)) / 2 : (Math.sqrt(1 - (2 * t - 2) ** 2) + 1) / 2,
  backIn: (t) => t * t * ((overshoot + 1) * t - overshoot),
  backOut: (t) => (t - 1) ** 2 * ((overshoot + 1) * (t - 1) + overshoot) + 1,
  bounceIn: (t) => 1 - bounceOut(1 - t),
  bounceOut,
  // Without the case for 1 the end would be 1 - 2 ** -10, about 0.999.
  expoOut: (t) => (t === 1 ? 1 : 1 - 2 ** (-10 * t)),
  elasticOut: (t) =>
    t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin(((t - 0.075) * (2 * Math.PI)) / 0.3) + 1,
} satisfies Record<string, EaseFunction>;
