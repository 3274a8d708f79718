/**
 * Places 0 to 2 stand in front, 3 to 5 behind them, a little nearer to the viewer. Whoever strikes
 * stops 200 before its target: there is room before the front, also for a blow at those behind it.
 */
export const battlePlaces: readonly [x: number, y: number][] = [
  [180, 84],
  [172, 292],
  [164, 500],
  [80, 134],
  [72, 342],
  [64, 550],
];
