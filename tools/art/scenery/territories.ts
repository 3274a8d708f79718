/*
 * Draws the own territory, a scrolling map for each area after it and a strip for every land, all
 * from one table of colours. homeland takes the first entry, territoryMaps the others and
 * areaViews all of them. On a map the ground comes first, then growth, road, courts and buildings,
 * and the sky is laid over the top at the end. The cells come from areaMap and are matched to the
 * buildings by position, so the order of both lists has to agree.
 */
import { areaMap } from '#src/gamePlay/ui/domain/areaMap';
import { mix, tint } from '../color';
import { type Picture, picture } from '../Picture';
import { blur, down, fibre, round } from '../paint';
import { randomFrom } from '../random';
import { plain, stones } from './field';
import { at } from './ground';
import { mist } from './land';
import { landmarks } from './landmarks';
import { pine, tree } from './plants';
import { type Air, vista } from './vista';

interface Land {
  /**
   * Needs a seed in every entry: growth and areaGround read it with an exclamation mark, and
   * without it their streams would start from undefined or NaN.
   */
  air: Air;
  /** The ground, from far away to the viewer's feet, and what grows and lies on it. */
  far: string;
  /**
   * Mixed with far for the tones in between, so both should be full colours that mix can blend.
   */
  near: string;
  leaves: string;
  bark: string;
  stone: string;
  road: string;
}

/** The own territory, and the areas after it. */
const lands: readonly Land[] = [
  {
    air: { sky: ['#4f8f9a', '#a9c9b4', '#f6dfa8'], mountain: '#5f8f78', light: '#fffbe0', seed: 3 },
    far: '#b8c890',
    near: '#5f8a58',
    leaves: '#5f9a5a',
    bark: '#5a4030',
    stone: '#a8a898',
    road: '#e6d3a0',
  },
  {
    air: { sky: ['#3f8a78', '#9fcfa0', '#f0ecb8'], mountain: '#4f8a68', light: '#fffbe0', seed: 5 },
    far: '#a8cc88',
    near: '#4f8a50',
    leaves: '#4a9a58',
    bark: '#5a4030',
    stone: '#98a890',
    road: '#e6dca8',
  },
  {
    air: { sky: ['#7a3030', '#d8784a', '#f8cf8a'], mountain: '#8a4030', light: '#fff0c0', seed: 7 },
    far: '#e0a06a',
    near: '#a05038',
    leaves: '#b8803a',
    bark: '#4a2a20',
    stone: '#b86a4a',
    road: '#f6d8a0',
  },
  {
    air: { sky: ['#1c2858', '#5a78b8', '#dce8f8'], mountain: '#5a70a0', light: '#f4f8ff', seed: 9 },
    far: '#e0ecf8',
    near: '#90b0d0',
    leaves: '#6a9ab0',
    bark: '#4a4a5a',
    stone: '#a8bcd0',
    road: '#ffffff',
  },
  {
    air: {
      sky: ['#0f3048', '#2a7a88', '#a8e0d0'],
      mountain: '#1f5a68',
      light: '#d0fff0',
      seed: 11,
    },
    far: '#58a8a0',
    near: '#1f6070',
    leaves: '#3a9a88',
    bark: '#3a3a40',
    stone: '#78a0a0',
    road: '#d8f0d0',
  },
];

/** What stands on the cells, in their order. */
const buildings = [
  landmarks.imgMythShop,
  landmarks.imgIns,
  landmarks.imgCombine,
  landmarks.imgPractice,
  landmarks.imgSummon,
  landmarks.imgRift,
  landmarks.imgClan,
  landmarks.imgFate,
  landmarks.imgArena,
  landmarks.imgPalace,
];

/** Trees and stones, those nearer to the viewer before the others. */
function growth(land: Land, from: number, to: number, count: number, free: (x: number) => boolean) {
  // Multiplying by 31 gives growth a seed other than the one areaGround uses for its hills.
  const random = randomFrom(land.air.seed! * 31);
  return Array.from({ length: count }, (_, index) => {
    // Rows go down evenly, so each plant may cover the one behind it. From 860 to 1500 with 26
    // plants, index 13 stands at y 1180; the end value itself is not reached.
    const y = from + ((to - from) * index) / count;
    const x = random() * 750;
    const height = 70 + random() * 50;
    // Tested only after both draws, so a spot that is not free still uses up its numbers and the
    // other plants stay where they are. For this reason count is an upper limit.
    if (!free(x)) return '';
    // Every third index is a pine, starting with 0.
    const draw = index % 3 === 0 ? pine : tree;
    return at(x, y, draw(height, land.leaves, land.bark, index));
  }).join('');
}

/** The own territory: a hall between hills, with room for its treasure before it. */
export function homeland(): string {
  const land = lands[0]!;
  const { air, far, near, stone } = land;
  // Passed to both plain and stones, so the stones are scattered over the same ground that was
  // drawn.
  const ground = { seed: 4, top: 700, bottom: 1625, far, near, patch: mix(far, near, 0.4) };
  // Growth keeps more than 250 units from the middle, that is to x below 125 or above 625, which
  // leaves the bright court free.
  return [
    vista(750, 900, air),
    mist(750, 700, 90, air.sky[2], 0.8, 4),
    plain(ground, 10),
    at(375, 800, landmarks.imgClan(), 1.5),
    at(120, 850, landmarks.imgPractice(), 0.7),
    at(640, 860, landmarks.imgCombine(), 0.8),
    stones(ground, 36, stone),
    `<ellipse cx="375" cy="1010" rx="270" ry="86" fill="${round(`${land.road}dd`, `${land.road}00`)}"/>`,
    growth(land, 860, 1500, 26, (x) => Math.abs(x - 375) > 250),
  ].join('');
}

/** A road that passes all cells. */
function road(color: string): string {
  // Each piece is a curve from one cell to the next, in the order of the list. An empty list gives
  // an empty path.
  const path = areaMap.cells.reduce((line, { x, y }, index) => {
    if (index === 0) return `M${x} ${y}`;
    const before = areaMap.cells[index - 1]!;
    // The control points lie straight above or below the two cells, so the road leaves and enters
    // them upright. From y 300 to y 500 middle is 440, and the controls lie at 440 and 380.
    const middle = (before.y + y) / 2 + 40;
    return `${line}C${before.x} ${middle} ${x} ${middle - 60} ${x} ${y}`;
  }, '');
  const line = (width: number, shade: string, opacity: number) =>
    `<path d="${path}" fill="none" stroke="${shade}" stroke-width="${width}" stroke-linecap="round" opacity="${opacity}"/>`;
  // The dark line is 10 wider than the road on top of it, which leaves an edge of 5 on each side.
  return line(46, tint(color, -0.5), 0.35) + line(36, color, 0.85);
}

function areaGround(land: Land): string {
  const { width, height, cells } = areaMap;
  const { air, far, near, road: roadColor } = land;
  const random = randomFrom(air.seed!);
  // Soft patches from top to bottom, light and dark in turn; the blur on their group melts them
  // into the ground.
  const hills = Array.from({ length: 46 }, (_, index) => {
    const shade = index % 2 ? tint(near, 0.16) : tint(near, -0.12);
    return `<ellipse cx="${(random() * width).toFixed()}" cy="${(180 + (index * height) / 46).toFixed()}" rx="${(90 + random() * 160).toFixed()}" ry="${(24 + random() * 46).toFixed()}" fill="${shade}" opacity=".4"/>`;
  });
  // Growth comes before the road so that the road covers trees in its way. The last map calls one
  // building for each cell, so a map with more than ten cells would fail here until the list
  // grows.
  return [
    `<rect width="${width}" height="${height}" fill="${down(far, `${mix(far, near, 0.5)} 40%`, near)}" filter="${fibre(120, 40, 0.12, air.seed)}"/>`,
    `<g filter="${blur(9)}">${hills.join('')}</g>`,
    growth(land, 250, height, 60, (x) => x < 50 || x > 700 || Math.abs(x - 375) < 40),
    road(roadColor),
    ...cells.map(
      ({ x, y }) =>
        `<ellipse cx="${x}" cy="${y + 4}" rx="136" ry="40" fill="${round(`${tint(roadColor, -0.1)}ff 60%`, `${roadColor}00`)}"/>`,
    ),
    ...cells.map(({ x, y }, index) => at(x, y, buildings[index]!(), 0.62)),
  ].join('');
}

/** A map that is scrolled for each area: its sky lies under the bar at the top. */
export function territoryMaps(): Picture[] {
  const { width, height } = areaMap;
  // The own territory is left out, so index 0 is the second land and its file is bg_domain2.jpg.
  return lands.slice(1).map((land, index) => {
    const sky = vista(width, 240, land.air);
    // The sky is 240 high and covers the upper end of the ground; the mist at 236 hides the edge
    // between them.
    const body = areaGround(land) + sky + mist(width, 236, 80, land.air.sky[2], 0.9, index + 2);
    return picture(`bg_domain${index + 2}.jpg`, width, height, body);
  });
}

/** The same lands in a strip, for the list of areas. */
export function areaViews(width: number, height: number): Picture[] {
  return lands.map(({ air }, index) => {
    // Four sights for five lands: the fifth land, index 4, starts again with the first sight.
    const sight = [landmarks.imgClan, landmarks.imgIns, landmarks.imgArena, landmarks.imgFate][
      index % 4
    ]!;
    const body = vista(width, height, air) + at(width - 300, height - 6, sight(), 0.62);
    // Counts from 1 over all lands, so area_2 and bg_domain2 show the same one.
    return picture(`area_${index + 1}.png`, width, height, body);
  });
}
