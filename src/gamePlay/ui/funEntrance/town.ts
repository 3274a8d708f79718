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
  width: 2100,
  height: 1624,
  /** Free pixels under a building's foot in its picture. */
  footRoom: 16,
  /** Size and upper edge of the layers, from the farthest to the nearest. */
  layers: {
    1: { width: 1400, height: 880, y: 0 },
    2: { width: 2050, height: 400, y: 475 },
    3: { width: 2100, height: 849, y: 775 },
    4: { width: 2700, height: 300, y: 1200 },
  },
  /** Their rows are shifted against one another, so that no roof hides a sign behind it. */
  buildings: {
    imgRift: { x: 335, y: 690, layer: 2, width: 260, height: 240, name: '秘境' },
    imgPalace: { x: 795, y: 684, layer: 2, width: 360, height: 330, name: '英雄殿' },
    imgPractice: { x: 1236, y: 692, layer: 2, width: 220, height: 350, name: '秘境之塔' },
    imgFate: { x: 1715, y: 688, layer: 2, width: 240, height: 300, name: '占星阁' },
    imgArena: { x: 590, y: 905, layer: 3, width: 350, height: 250, name: '竞技场' },
    imgSummon: { x: 1050, y: 900, layer: 3, width: 290, height: 290, name: '召唤' },
    imgClan: { x: 1510, y: 905, layer: 3, width: 320, height: 260, name: '家族' },
    imgWishing: { x: 1960, y: 902, layer: 3, width: 270, height: 280, name: '祈愿树' },
    imgCombine: { x: 360, y: 1122, layer: 3, width: 280, height: 250, name: '合成坊' },
    imgIns: { x: 820, y: 1118, layer: 3, width: 280, height: 250, name: '试炼' },
    imgMythShop: { x: 1258, y: 1124, layer: 3, width: 270, height: 230, name: '神秘商店' },
    imgCrossServer: { x: 1740, y: 1120, layer: 3, width: 340, height: 270, name: '跨服' },
  },
  /** Ways of the people, between the houses: on the street, on the lane and the grass beside it. */
  walks: {
    street: [
      [
        [25, 1004],
        [195, 1008],
      ],
      [
        [665, 1004],
        [520, 1006],
      ],
      [
        [530, 1010],
        [660, 1012],
      ],
      [
        [980, 1006],
        [1105, 1008],
      ],
      [
        [1555, 1010],
        [1415, 1008],
      ],
      [
        [1410, 1003],
        [1550, 1004],
      ],
      [
        [2080, 1008],
        [1925, 1006],
      ],
    ],
    lane: [
      [
        [60, 1172],
        [210, 1174],
      ],
      [
        [690, 1172],
        [510, 1170],
      ],
      [
        [970, 1174],
        [1130, 1172],
      ],
      [
        [1150, 1166],
        [990, 1168],
      ],
      [
        [1410, 1172],
        [1580, 1174],
      ],
      [
        [2060, 1172],
        [1900, 1170],
      ],
    ],
    green: [
      [
        [250, 1212],
        [80, 1210],
      ],
      [
        [470, 1208],
        [660, 1212],
      ],
      [
        [940, 1212],
        [1130, 1210],
      ],
      [
        [1640, 1210],
        [1390, 1212],
      ],
      [
        [1370, 1206],
        [1560, 1208],
      ],
      [
        [1850, 1212],
        [2030, 1210],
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
