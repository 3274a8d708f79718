/*
 * Draws the panels of an illustrated tale: a function for each scene returns SVG markup, and
 * panel() lays the caption band and frame over it and makes the picture. Scenes are lists painted
 * from back to front, so sky and mountains come first and figures stand later in the list. Small
 * helpers place figures, buildings and plants by their own origin. The same look ids return from
 * scene to scene, which keeps a character recognisable, so a changed id must be changed in each
 * scene that shows it.
 */
import { lookOf } from './figure/looks';
import { bust, figure } from './figure/parts';
import { script } from './fonts';
import { type Picture, picture } from './Picture';
import { blur, down, round } from './paint';
import { randomFrom } from './random';
import { building, lantern, type Style } from './scenery/buildings';
import { mist, ridge, rock, sun, water } from './scenery/land';
import { bough, pine, tree } from './scenery/plants';
import { palette } from './theme';

/**
 * Two half panels and a gap of 16 are as wide as one wide panel: 343 + 16 + 343 = 702.
 */
const wide = 702;
const half = 343;
const height = 306;

const night: Style = {
  tiles: '#3a4a66',
  wood: '#7a2f26',
  wall: '#b99a74',
  trim: '#c08f3c',
  light: '#ffcf78',
  base: 12,
};

/** The panels of the two story pages, in the order in which they appear. */
export function storyPanels(): Picture[] {
  return [
    panel('juqing_1.jpg', wide, lampTown(), '云山之下，有一座灯火不灭的小城。'),
    panel('juqing_2.jpg', wide, blackWind(), '一夜之间，黑风骤起，妖兵压城。'),
    panel('juqing_3.jpg', wide, lastStand(), '英雄们力战失散，守城的神灯熄灭了。'),
    panel('juqing_4.jpg', wide, setOut(), '少年拾起长剑，踏上寻访英雄的路。'),
    panel('juqing2_1.jpg', wide, retreat(), '“小辈，我记住你了！”妖王败退而去。'),
    panel('juqing2_2.jpg', half, fairy(), '微光里，仙子现身。'),
    panel('juqing2_3.jpg', half, lamp(), '她递来一盏小灯。'),
    panel('juqing2_4.jpg', wide, sixCamps(), '寻回六方英雄，神灯便能重明。'),
    panel('juqing2_5.jpg', wide, farewell(), '那么，少侠，该怎么称呼你呢？'),
  ];
}

/** A drawn scene in a thin frame with a line of the tale on its lower edge. */
function panel(name: string, width: number, scene: string, words: string): Picture {
  // The words go into the markup as they are, so they must not contain & or <. The band covers the
  // lowest 70 of the scene, from y = 236, and what matters in a scene should stay above it. The
  // dark stroke fills the outer 6 on each side; the bronze line, centred at 5, lies on its inner
  // edge.
  const size = width === wide ? 25 : 22;
  return picture(
    name,
    width,
    height,
    `${scene}<rect y="${height - 70}" width="${width}" height="70" fill="${down('#120a0800', '#120a08dd 60%', '#120a08f2')}"/>` +
      `<text x="${width / 2}" y="${height - 20}" font-family="${script}" font-size="${size}" text-anchor="middle" fill="#fdf1d4">${words}</text>` +
      `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" fill="none" stroke="${palette.nightDeep}" stroke-width="6"/>` +
      `<rect x="5" y="5" width="${width - 10}" height="${height - 10}" fill="none" stroke="${palette.bronze}" stroke-width="2.4"/>`,
  );
}

/**
 * Mirroring negates only the horizontal scale, so the figure turns around while its origin stays
 * at (x, y): a scale of 0.68 becomes scale(-0.68 0.68).
 */
const stand = (id: string, x: number, y: number, scale: number, mirrored = false) =>
  `<g transform="translate(${x} ${y}) scale(${mirrored ? -scale : scale} ${scale})">${figure(lookOf(id))}</g>`;

/**
 * Always as wide as a wide panel; in a half panel the rest falls outside the picture.
 */
const sky = (...colors: string[]) =>
  `<rect width="${wide}" height="${height}" fill="${down(...colors)}"/>`;

const place = (x: number, y: number, content: string) =>
  `<g transform="translate(${x} ${y})">${content}</g>`;

function lampTown(): string {
  // The rows hold x, y, width and height of one house each.
  const houses = [
    [90, 238, 96, 40],
    [226, 248, 110, 44],
    [468, 250, 108, 42],
    [610, 240, 100, 40],
  ].map(([x, y, w, h]) =>
    place(x!, y!, building([{ width: w!, height: h!, eaves: 24, roof: 36 }], night)),
  );
  const tower = building(
    [
      { width: 86, height: 40, eaves: 22, roof: 26 },
      { width: 66, height: 34, eaves: 20, roof: 24 },
      { width: 48, height: 30, eaves: 18, roof: 34 },
    ],
    night,
  );
  // The glow follows the tower so that it shines over its top. The ground strip comes last and
  // covers whatever reaches below y = 240.
  return [
    sky('#1f2f4a', '#4a5578 45%', '#c08a6a'),
    ridge({
      seed: 14,
      width: wide,
      top: 40,
      foot: 240,
      color: '#3f4a66',
      haze: '#b98a78',
      peak: 130,
      steep: 0.7,
    }),
    mist(wide, 210, 40, '#f0c090', 0.5, 3),
    place(350, 240, tower),
    `<circle cx="350" cy="60" r="70" fill="${round('#ffe9a6ee', '#ffcf6a66 40%', '#ffcf6a00')}"/>`,
    ...houses,
    ...[40, 160, 300, 402, 540, 668].map((x, i) => place(x, 120 + (i % 3) * 18, lantern(22))),
    `<rect y="240" width="${wide}" height="66" fill="#2a2a2c"/>`,
  ].join('');
}

function smoke(seed: number, color: string, opacity: number): string {
  // A swirl takes three random numbers in order: x, y and stroke width, the last from 10 to 28.
  // The path after its start is relative, so the swirls share one shape. Opacity on the group
  // makes crossing strokes merge into one cloud instead of darkening where they overlap.
  const random = randomFrom(seed);
  const swirls = Array.from({ length: 12 }, () => {
    const x = random() * wide;
    const y = random() * 190;
    return `<path d="M${x.toFixed()} ${y.toFixed()}c80-60 190-30 170 30c-16 44-90 36-86 0c4-24 44-22 46 2" fill="none" stroke="${color}" stroke-width="${(10 + random() * 18).toFixed()}" stroke-linecap="round"/>`;
  });
  return `<g opacity="${opacity}" filter="${blur(5)}">${swirls.join('')}</g>`;
}

function blackWind(): string {
  // Two layers of smoke give depth: a dense one behind the figures and a thin one, with another
  // seed, in front of them.
  return [
    sky('#2a0f14', '#6a1f1c 55%', '#d8643a'),
    smoke(5, '#120809', 0.75),
    `<circle cx="350" cy="120" r="170" fill="${round('#ff7a4a88', '#ff7a4a00')}"/>`,
    `<g transform="translate(346 430) scale(1.15)">${bust(lookOf('1000008'))}</g>`,
    stand('1000003', 110, 300, 0.72),
    stand('1000005', 208, 312, 0.66),
    stand('1000006', 500, 312, 0.68, true),
    stand('1000001', 600, 304, 0.7, true),
    smoke(9, '#1a0a0a', 0.35),
  ].join('');
}

function lastStand(): string {
  // The three on the left are drawn as they are and the three on the right mirrored, so the two
  // sides face opposite ways.
  return [
    sky('#1d2436', '#54414a 50%', '#b8654a'),
    ridge({
      seed: 31,
      width: wide,
      top: 60,
      foot: 250,
      color: '#33394c',
      haze: '#a8645a',
      peak: 150,
      steep: 0.6,
    }),
    smoke(3, '#2a1418', 0.5),
    `<rect y="248" width="${wide}" height="58" fill="#2e2426"/>`,
    stand('1201', 120, 296, 0.74),
    stand('1102', 224, 300, 0.72),
    stand('1403', 322, 298, 0.7),
    stand('1000005', 452, 300, 0.72, true),
    stand('1000003', 552, 298, 0.72, true),
    stand('1000001', 640, 302, 0.7, true),
  ].join('');
}

function setOut(): string {
  // In the hill's path, T reflects the last control point: (200, 214) about (400, 238) gives (600,
  // 262), so the slope runs on without a kink. The road has to follow the hill, which would cover
  // it.
  return [
    sky('#6fa6b8', '#f2cf96 55%', '#fbe9c0'),
    sun(520, 130, 34, '#fffbe8', '#ffe09a'),
    ridge({
      seed: 22,
      width: wide,
      top: 70,
      foot: 250,
      color: '#7d9a94',
      haze: '#fbe9c0',
      peak: 140,
      steep: 0.8,
    }),
    mist(wide, 222, 40, '#fff6dc', 0.9, 8),
    `<path d="M0 246Q200 214 400 238T702 226V306H0Z" fill="${down('#a9bf74', '#6f8f4c')}"/>`,
    '<path d="M250 306C330 262 420 262 480 240C520 226 540 226 560 222C520 236 520 262 420 306Z" fill="#ecd9a8"/>',
    place(640, 250, pine(150, '#5a7f56', '#5b3b26', 6)),
    place(40, 252, tree(110, '#8fae5a', '#6b4a30', 4)),
    stand('100000', 250, 294, 0.74),
    stand('100001', 160, 298, 0.7),
  ].join('');
}

function retreat(): string {
  return [
    sky('#3a2030', '#a8503a 55%', '#f0a860'),
    ridge({
      seed: 44,
      width: wide,
      top: 60,
      foot: 260,
      color: '#5a3440',
      haze: '#f0a860',
      peak: 160,
      steep: 0.7,
    }),
    smoke(12, '#241014', 0.7),
    `<rect y="256" width="${wide}" height="50" fill="#3a2624"/>`,
    stand('1000008', 500, 286, 0.86, true),
    stand('100000', 150, 300, 0.8),
    stand('100001', 250, 302, 0.76),
  ].join('');
}

function fairy(): string {
  return [
    sky('#24466a', '#6f9fb0 60%', '#f2dfb8'),
    `<circle cx="171" cy="120" r="160" fill="${round('#fffbe0ee', '#ffeaa0aa 35%', '#ffeaa000')}"/>`,
    place(-10, 40, bough(200, '#f7c3cf', '#3a2420', 4)),
    `<g transform="translate(170 372) scale(1.08)">${bust(lookOf('102160'))}</g>`,
  ].join('');
}

function lamp(): string {
  return [
    sky('#1b2438', '#3d3a50'),
    `<circle cx="171" cy="130" r="170" fill="${round('#ffe9a6', '#ffb84a99 35%', '#ffb84a00')}"/>`,
    place(171, 30, lantern(126)),
    `<ellipse cx="171" cy="236" rx="120" ry="16" fill="${round('#ffcf6a99', '#ffcf6a00')}"/>`,
  ].join('');
}

function sixCamps(): string {
  // Heroes and lights are paired by index, so both lists need the same order and length. Steps of
  // 114 put the glows at 66 to 636; with a radius of 74, neighbours overlap by 34. A seventh would
  // be centred at 750, outside the panel.
  const heroes = ['1101', '1202', '1303', '1402', '1503', '1602'];
  const lights = ['#ff7a4a', '#5ab0f0', '#6fd09a', '#b08af0', '#9a9ad8', '#ffd25a'];
  return [
    sky('#1d2238', '#3f4466 60%', '#8a7a8a'),
    ...lights.map(
      (color, i) =>
        `<ellipse cx="${66 + i * 114}" cy="150" rx="74" ry="150" fill="${round(`${color}aa`, `${color}00`)}"/>`,
    ),
    `<rect y="262" width="${wide}" height="44" fill="#2a2634"/>`,
    ...heroes.map((id, i) => stand(id, 62 + i * 114, 286, 0.72)),
  ].join('');
}

function farewell(): string {
  // The rocks are painted over the water as two shores and leave it open from x = 300 to 410 at
  // the lower edge. The figures at 130 and 222 stand on the left shore, the one at 560 on the
  // right.
  return [
    sky('#7fb3bc', '#f6dca6 60%', '#fbeccb'),
    sun(350, 120, 40, '#fffdf0', '#ffe6a0'),
    ridge({
      seed: 8,
      width: wide,
      top: 80,
      foot: 236,
      color: '#86a59c',
      haze: '#fbeccb',
      peak: 150,
      steep: 0.8,
    }),
    water(wide, 214, 306, '#f2d9a4', '#6fa3a4', '#fff8dc', 350),
    rock(
      [
        [0, 250],
        [180, 244],
        [260, 262],
        [300, 306],
        [0, 306],
      ],
      '#7d8466',
      3,
    ),
    rock(
      [
        [702, 246],
        [540, 242],
        [450, 264],
        [410, 306],
        [702, 306],
      ],
      '#7d8466',
      5,
    ),
    stand('100000', 130, 284, 0.78),
    stand('100001', 222, 290, 0.72),
    stand('102160', 560, 282, 0.78, true),
    place(690, 60, `<g transform="scale(-1 1)">${bough(220, '#f7c3cf', '#3a2420', 9)}</g>`),
  ].join('');
}
