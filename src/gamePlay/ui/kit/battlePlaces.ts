/** Places 0 to 2 stand in front, 3 to 5 behind them; the lower ones are nearer. */
export const battlePlaces: readonly [x: number, y: number][] = [
  [258, 130],
  [240, 338],
  [222, 546],
  [106, 130],
  [88, 338],
  [70, 546],
];
