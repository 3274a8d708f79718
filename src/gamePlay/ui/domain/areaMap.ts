/** The map of an area; the building of each cell stands on its point. */
export const areaMap = {
  width: 750,
  height: 1960,
  cells: Array.from({ length: 10 }, (_, index) => ({
    x: index % 2 === 0 ? 196 : 554,
    y: 350 + Math.floor(index / 2) * 312 + (index % 2) * 84,
  })),
} as const;
