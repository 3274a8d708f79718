interface Place {
  /** Middle of the building's foot, on the layer that carries it. */
  x: number;
  y: number;
  layer: 2 | 3;
  /** On its sign. */
  name: string;
}

/** The town of the home screen: its picture, wider than the screen, and where things stand on it. */
export const town = {
  width: 1800,
  height: 1334,
  /** Free pixels under a building's foot in its picture. */
  footRoom: 16,
  /** Width and upper edge of the layers, from the farthest to the nearest. */
  layers: {
    1: { width: 1240, y: 0 },
    2: { width: 1500, y: 400 },
    3: { width: 1800, y: 660 },
    4: { width: 2300, y: 1084 },
  },
  buildings: {
    imgPractice: { x: 190, y: 618, layer: 2, name: '修炼塔' },
    imgPalace: { x: 560, y: 600, layer: 2, name: '英雄殿' },
    imgFate: { x: 930, y: 622, layer: 2, name: '观星台' },
    imgRift: { x: 1280, y: 606, layer: 2, name: '秘境' },
    imgArena: { x: 230, y: 872, layer: 3, name: '竞技场' },
    imgClan: { x: 690, y: 856, layer: 3, name: '公会' },
    imgSummon: { x: 1130, y: 874, layer: 3, name: '召唤' },
    imgIns: { x: 1560, y: 860, layer: 3, name: '试炼' },
    imgCombine: { x: 440, y: 1112, layer: 3, name: '炼造坊' },
    imgMythShop: { x: 850, y: 1126, layer: 3, name: '神秘商店' },
    imgWishing: { x: 1270, y: 1124, layer: 3, name: '许愿树' },
    imgCrossServer: { x: 1630, y: 1120, layer: 3, name: '跨服' },
  },
} as const satisfies {
  width: number;
  height: number;
  footRoom: number;
  layers: Record<number, { width: number; y: number }>;
  buildings: Record<string, Place>;
};
