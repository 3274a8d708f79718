interface Place {
  /** Middle of the building's foot on the town's picture. */
  x: number;
  y: number;
  layer: 2 | 3;
  /** Size of its picture. */
  width: number;
  height: number;
  /** On its sign. */
  name: string;
}

/**
 * The town of the home screen: its picture, wider than the screen, and where things stand on it. A
 * screen of the design's height shows its middle; the rest above and below is for higher ones.
 */
export const town = {
  width: 1800,
  height: 1624,
  /** Free pixels under a building's foot in its picture. */
  footRoom: 16,
  /** Size and upper edge of the layers, from the farthest to the nearest. */
  layers: {
    1: { width: 1240, height: 880, y: 0 },
    2: { width: 1500, height: 420, y: 475 },
    3: { width: 1800, height: 889, y: 735 },
    4: { width: 2300, height: 300, y: 1150 },
  },
  buildings: {
    imgPractice: { x: 190, y: 693, layer: 2, width: 220, height: 350, name: '修炼塔' },
    imgPalace: { x: 560, y: 675, layer: 2, width: 360, height: 330, name: '英雄殿' },
    imgFate: { x: 930, y: 697, layer: 2, width: 240, height: 300, name: '观星台' },
    imgRift: { x: 1280, y: 681, layer: 2, width: 260, height: 240, name: '秘境' },
    imgArena: { x: 230, y: 947, layer: 3, width: 350, height: 250, name: '竞技场' },
    imgClan: { x: 690, y: 931, layer: 3, width: 320, height: 260, name: '公会' },
    imgSummon: { x: 1130, y: 949, layer: 3, width: 290, height: 290, name: '召唤' },
    imgIns: { x: 1560, y: 935, layer: 3, width: 280, height: 250, name: '试炼' },
    imgCombine: { x: 440, y: 1187, layer: 3, width: 280, height: 250, name: '炼造坊' },
    imgMythShop: { x: 850, y: 1201, layer: 3, width: 270, height: 230, name: '神秘商店' },
    imgWishing: { x: 1270, y: 1199, layer: 3, width: 270, height: 280, name: '许愿树' },
    imgCrossServer: { x: 1630, y: 1195, layer: 3, width: 340, height: 270, name: '跨服' },
  },
  /** Ways of the people through the upper town, along its two streets, and where some stand. */
  walks: {
    upper: [
      [
        [60, 728],
        [700, 734],
      ],
      [
        [1420, 730],
        [800, 726],
      ],
    ],
    middle: [
      [
        [120, 990],
        [820, 992],
      ],
      [
        [980, 994],
        [300, 998],
      ],
      [
        [900, 996],
        [1500, 996],
      ],
      [
        [1720, 992],
        [1150, 990],
      ],
    ],
    lower: [
      [
        [80, 1246],
        [760, 1248],
      ],
      [
        [1160, 1250],
        [560, 1252],
      ],
      [
        [1020, 1246],
        [1740, 1244],
      ],
    ],
  },
} as const satisfies {
  width: number;
  height: number;
  footRoom: number;
  layers: Record<number, { width: number; height: number; y: number }>;
  buildings: Record<string, Place>;
  walks: Record<string, readonly (readonly [x: number, y: number][])[]>;
};
