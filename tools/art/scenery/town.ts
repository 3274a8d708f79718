import { town } from '#src/gamePlay/ui/town';
import { mix, tint } from '../color';
import { type Picture, picture } from '../Picture';
import { across, blur, down, fibre, grey, round } from '../paint';
import { noiseLine, randomFrom } from '../random';
import { building, lantern, type Style } from './buildings';
import { birds, mist, ridge, sun } from './land';
import { landmarks, signBoard } from './landmarks';
import { flower, pine, tree } from './plants';

const { layers, buildings, footRoom } = town;

interface Size {
  width: number;
  height: number;
}

type Control = keyof typeof buildings;

const controls = Object.keys(buildings) as Control[];

const skyTop = '#4f9bb8';
const deepWater = '#3c8490';

/**
 * The buildings without their signs, the same ones in grey for the time before they open, and the
 * signs; named by the controls that show them.
 */
export function townBuildings(): Picture[] {
  return controls.flatMap((control) => {
    const { width, height, name } = buildings[control];
    const file = control.replace('img', '').toLowerCase();
    const drawing = `<g transform="translate(${width / 2} ${height - footRoom})">${landmarks[control]()}</g>`;
    return [
      picture(`town_${file}.png`, width, height, drawing),
      picture(`closed_${file}.png`, width, height, `<g filter="${grey(0.1)}">${drawing}</g>`),
      picture(`sign_${file}.png`, 140, 54, signBoard(name)),
    ];
  });
}

/** The four layers that move at their own speed behind, under and before the buildings. */
export function townLayers(): Picture[] {
  const layer = (name: string, { width, height }: Size, draw: (width: number) => string) =>
    picture(name, width, height, draw(width));
  return [
    layer('town_1.jpg', layers[1], sky),
    layer('town_2.png', layers[2], hills),
    layer('town_3.png', layers[3], meadows),
    layer('town_4.png', layers[4], foreground),
  ];
}

function sky(width: number): string {
  const haze = '#fbeecb';
  return [
    `<rect width="${width}" height="880" fill="${down(skyTop, '#7fbcc8 25%', '#c3ddd0 48%', '#fbeecb 70%')}"/>`,
    sun(820, 325, 44, '#fffdf0', '#fff0bd'),
    ...[3, 9, 14].map((seed, i) => clouds(120 + i * 370, 225 + (i % 2) * 90, seed)),
    ridge({ seed: 12, width, top: 285, foot: 635, color: '#8fb0ae', haze, peak: 170, steep: 0.9 }),
    mist(width, 575, 80, '#fff6dd', 0.8, 4),
    ridge({ seed: 27, width, top: 405, foot: 715, color: '#7ba08e', haze, peak: 210, steep: 0.7 }),
    mist(width, 665, 90, '#fff6dd', 0.9, 6),
    birds(420, 315, 5, 11, '#4d6a6c'),
  ].join('');
}

function clouds(x: number, y: number, seed: number): string {
  const random = randomFrom(seed);
  const puffs = Array.from({ length: 9 }, (_, i) => {
    const r = 18 + random() * 30;
    return `<ellipse cx="${(x + (i - 4) * 30).toFixed()}" cy="${(y - r * 0.5 + random() * 14).toFixed()}" rx="${(r * 1.3).toFixed()}" ry="${r.toFixed()}"/>`;
  });
  return `<g fill="#fffdf3" opacity=".8" filter="${blur(2.5)}">${puffs.join('')}</g>`;
}

/** A stretch of grass whose upper edge rolls. */
function meadow(
  width: number,
  top: number,
  bottom: number,
  swing: number,
  color: string,
  seed: number,
) {
  const line = noiseLine(seed);
  let path = `M0 ${bottom}`;
  for (let x = 0; x <= width; x += 12) path += `L${x} ${(top + line(x / 190) * swing).toFixed(1)}`;
  path += `L${width} ${bottom}Z`;
  return (
    `<path d="${path}" fill="${down(tint(color, 0.22), color, tint(color, -0.18))}" filter="${fibre(30, 8, 0.12, seed)}"/>` +
    `<path d="${path}" fill="none" stroke="${tint(color, 0.45)}" stroke-width="3" opacity=".7"/>`
  );
}

/** A paved street with a kerb at both sides. */
function road(path: string, width: number): string {
  const stroke = (color: string, size: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linejoin="round" ${more}/>`;
  return (
    stroke('#6f7d45', width + 12, 'opacity=".45" stroke-linecap="round"') +
    stroke('#9a8058', width + 5, 'stroke-linecap="round"') +
    stroke('#cdb585', width, 'stroke-linecap="round"') +
    stroke('#e6d4a8', width * 0.92, `stroke-dasharray="${width * 0.7} 2.5"`) +
    stroke('#c9b283', width * 0.36) +
    stroke('#ecdcb4', width * 0.3, `stroke-dasharray="${width * 0.85} 2.5"`) +
    stroke('#f8eed2', width * 0.12, `stroke-dasharray="${width * 0.5} ${width * 1.9}" opacity=".6"`)
  );
}

/** The buildings of a layer, with their places on its picture. */
function standing(layer: 2 | 3): { x: number; y: number; width: number }[] {
  return controls
    .map((control) => buildings[control])
    .filter((place) => place.layer === layer)
    .map(({ x, y, width }) => ({ x, y: y - layers[layer].y, width }));
}

/** A round court of stone before each building of the layer. */
function yards(layer: 2 | 3): string {
  return standing(layer)
    .map(({ x, y, width }) => {
      const ring = (part: number, more: string) =>
        `<ellipse cx="${x}" cy="${y}" rx="${(width * part).toFixed()}" ry="${(width * part * 0.17).toFixed()}" ${more}/>`;
      return (
        ring(0.52, 'fill="#6f7d45" opacity=".45"') +
        ring(0.49, `fill="${down('#f0e2bb', '#d9c493')}" stroke="#9a8058" stroke-width="3"`) +
        ring(0.41, 'fill="none" stroke="#c3a973" stroke-width="2"') +
        ring(0.33, 'fill="none" stroke="#c3a973" stroke-width="1.4" stroke-dasharray="16 3"')
      );
    })
    .join('');
}

const houses: Style[] = [
  { tiles: '#6f7f86', wood: '#8a4a32', wall: '#f2e6c9', trim: '#b98d52', light: '', base: 8 },
  { tiles: '#8a6a52', wood: '#6d4630', wall: '#efe0bd', trim: '#a9824a', light: '', base: 8 },
  { tiles: '#5f7f78', wood: '#7a3f2c', wall: '#f4ead2', trim: '#c49a55', light: '', base: 8 },
];

/** Homes of the town's people; nobody can enter them. */
function homes(places: [x: number, y: number, scale: number][]): string {
  return places
    .map(([x, y, scale], i) => {
      const storeys = [{ width: 96 + (i % 3) * 14, height: 38, eaves: 20, roof: 34 }];
      if (i % 3 === 1) storeys.push({ width: 58, height: 28, eaves: 16, roof: 30 });
      return (
        `<ellipse cx="${x}" cy="${y + 2}" rx="${82 * scale}" ry="${9 * scale}" fill="#3d5a30" opacity=".35"/>` +
        `<g transform="translate(${x} ${y}) scale(${scale})">${building(storeys, houses[i % 3]!)}</g>`
      );
    })
    .join('');
}

type Row = [y: number, size: number, count: number];

/** Trees wherever no building is. */
function garden(width: number, rows: Row[], layer: 2 | 3, seed: number): string {
  const random = randomFrom(seed);
  const taken = standing(layer);
  const free = (x: number, y: number) =>
    taken.every(
      (one) => Math.abs(x - one.x) > one.width / 2 + 14 || y > one.y + 60 || y < one.y - 150,
    );
  const kinds = [
    (size: number, i: number) => tree(size, '#7fa552', '#6b4a30', i),
    (size: number, i: number) => pine(size * 1.1, '#5d8457', '#6b4a30', i),
    (size: number, i: number) => tree(size * 0.9, '#efa9b8', '#6b4a30', i),
    (size: number, i: number) => tree(size * 0.9, '#a9b650', '#6b4a30', i),
  ];
  const plants = rows.flatMap(([y, size, count]) =>
    Array.from({ length: count }, (_, i) => {
      const x = ((i + random() * 0.8) / count) * width;
      const kind = kinds[Math.floor(random() * kinds.length)]!;
      const height = size * (0.8 + random() * 0.4);
      const ground = y + random() * 18;
      if (!free(x, ground)) return '';
      return (
        `<ellipse cx="${x.toFixed()}" cy="${ground.toFixed()}" rx="${(height * 0.26).toFixed()}" ry="${(height * 0.06).toFixed()}" fill="#3d5a30" opacity=".3"/>` +
        `<g transform="translate(${x.toFixed()} ${ground.toFixed()})">${kind(height, i + seed)}</g>`
      );
    }),
  );
  return plants.join('');
}

/** Low bushes along a line. */
function hedge(width: number, y: number, count: number, seed: number): string {
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, i) => {
    const x = ((i + random()) / count) * width;
    const r = 9 + random() * 12;
    const color = mix('#5f8b44', '#8db058', random());
    const at = (y + random() * 16).toFixed();
    return (
      `<g transform="translate(${x.toFixed()} ${at})"><ellipse cy="1" rx="${r * 1.5}" ry="${r * 0.3}" fill="#3d5a30" opacity=".3"/>` +
      `<path d="M${-r * 1.4} 0C${-r * 1.6} ${-r}${-r * 0.6} ${-r * 1.3}${-r * 0.4} ${-r * 0.9}C${-r * 0.2} ${-r * 1.7} ${r * 0.7} ${-r * 1.5} ${r * 0.6} ${-r * 0.8}C${r * 1.5} ${-r} ${r * 1.6} 0 ${r * 1.3} 0Z" fill="${down(tint(color, 0.25), tint(color, -0.25))}"/></g>`
    );
  }).join('');
}

function blossoms(width: number, top: number, bottom: number, count: number, seed: number): string {
  const random = randomFrom(seed);
  const colors = ['#ffffff', '#f7c3cf', '#ffe08a', '#f0a08a'];
  return Array.from({ length: count }, () =>
    flower(
      random() * width,
      top + random() * (bottom - top),
      3 + random() * 3,
      colors[Math.floor(random() * 4)]!,
    ),
  ).join('');
}

/** The upper town, up to the hills behind it. */
function hills(width: number): string {
  return [
    meadow(width, 76, 420, 70, '#a9c48a', 5),
    garden(width, [[150, 70, 18]], 2, 7),
    homes([
      [372, 190, 0.62],
      [752, 176, 0.6],
      [1110, 186, 0.62],
      [1440, 184, 0.6],
      [40, 190, 0.6],
    ]),
    meadow(width, 178, 420, 24, '#9dbb78', 9),
    yards(2),
    road(`M-20 262Q180 238 380 256T760 252T1140 260T${width + 20} 250`, 24),
    hedge(width, 292, 40, 12),
    garden(width, [[306, 84, 12]], 2, 21),
    blossoms(width, 290, 330, 40, 3),
  ].join('');
}

/** The lower town with its two streets, down to the water. */
function meadows(width: number): string {
  return [
    meadow(width, 14, 889, 40, '#93b566', 15),
    garden(width, [[84, 96, 17]], 3, 33),
    homes([
      [452, 150, 0.86],
      [912, 146, 0.84],
      [1362, 150, 0.86],
      [30, 152, 0.8],
      [1772, 146, 0.84],
    ]),
    meadow(width, 128, 889, 26, '#8aae5c', 18),
    road(
      'M440 262C420 320 330 340 360 410S430 450 440 480M1130 262C1170 320 1240 340 1230 410T1270 490M850 482C820 410 740 370 700 310T690 250',
      26,
    ),
    yards(3),
    road(`M-20 268Q230 240 460 262T900 258T1340 264T${width + 20} 252`, 34),
    hedge(width, 300, 36, 5),
    homes([
      [130, 404, 1],
      [640, 398, 0.96],
      [1062, 400, 0.98],
      [1452, 398, 0.92],
    ]),
    garden(width, [[330, 110, 13]], 3, 45),
    blossoms(width, 300, 440, 70, 8),
    road(`M-20 512Q240 490 480 510T960 516T1440 512T${width + 20} 506`, 40),
    quay(width),
  ].join('');
}

/** The water along the town's lower edge behind a bank of stone; low screens hide most of it. */
function quay(width: number): string {
  const random = randomFrom(19);
  const top = 552;
  const stones = Array.from({ length: Math.ceil(width / 46) }, (_, i) => {
    const x = i * 46 + random() * 14;
    return `M${x.toFixed()} ${top + 8}V${top + 20}M${(x + 23).toFixed()} ${top + 20}V${top + 32}`;
  });
  const pads = Array.from({ length: 34 }, () => {
    const x = random() * width;
    const y = top + 64 + random() * 230;
    const r = 12 + random() * 14;
    return (
      `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${r.toFixed()}" ry="${(r * 0.42).toFixed()}" fill="${mix('#5d9a58', '#86b85e', random())}" stroke="#3d6f45" stroke-width="1.4"/>` +
      (random() > 0.55 ? flower(x, y - 6, 9, '#f9c6d2') : '')
    );
  });
  return (
    `<rect y="${top + 30}" width="${width}" height="${889 - top - 30}" fill="${down('#8fd0cc', '#58a8ae 40%', deepWater)}" filter="${fibre(120, 6, 0.14, 4)}"/>` +
    `<rect y="${top + 32}" width="${width}" height="14" fill="${down('#2f5f6688', '#2f5f6600')}"/>` +
    `<rect y="${top}" width="${width}" height="34" fill="${down('#d9ccaa', '#a2937a 30%', '#7c705e')}" stroke="#4a3f33" stroke-width="2"/>` +
    `<path d="M0 ${top + 8}H${width}M0 ${top + 20}H${width}${stones.join('')}" stroke="#6a5f50" stroke-width="1.6" opacity=".8"/>` +
    `<path d="M0 ${top + 2}H${width}" stroke="#f2e8cd" stroke-width="3"/>${pads.join('')}`
  );
}

/** Close to the viewer: lanterns on posts in the water, and reeds around them. */
function foreground(width: number): string {
  const random = randomFrom(77);
  const base = 286;
  const ripple = (x: number, r: number) =>
    `<ellipse cx="${x}" cy="${base}" rx="${r}" ry="${r * 0.16}" fill="none" stroke="#d9f3ee" stroke-width="2" opacity=".6"/>`;
  const reeds = Array.from({ length: 34 }, () => {
    const x = Math.round(random() * width);
    const blades = Array.from({ length: 7 }, () => {
      const lean = (random() - 0.5) * 50;
      const height = 50 + random() * 60;
      const color = mix('#4f7a44', '#8fb05a', random());
      return `<path d="M${x} ${base}Q${x} ${(base - height * 0.6).toFixed()} ${(x + lean).toFixed()} ${(base - height).toFixed()}" stroke="${color}"/>`;
    });
    return ripple(x, 20) + blades.join('');
  });
  const posts = [300, 900, 1500, 2060].map(
    (x) =>
      `${ripple(x, 26)}<g transform="translate(${x} 0)"><path d="M0 ${base}V44M-2 52H44" stroke="#2b1712" stroke-width="9"/><path d="M0 ${base - 2}V46M0 52H42" stroke="#8a4a2c" stroke-width="5"/>` +
      `<g transform="translate(40 54)">${lantern(46)}</g></g>`,
  );
  return `${posts.join('')}<g fill="none" stroke-width="5" stroke-linecap="round">${reeds.join('')}</g>`;
}

/** Goes on above the sky and below the water on very high screens. */
export function farGrounds(): Picture[] {
  const plain = (name: string, color: string) =>
    picture(name, 16, 16, `<rect width="16" height="16" fill="${color}"/>`);
  return [plain('above.png', skyTop), plain('below.png', deepWater)];
}

/** What fills the screen beside and behind the town: a pattern that repeats without a seam. */
export function cloth(): Picture {
  const wave = (x: number, y: number) =>
    [30, 22, 14, 6].map((r) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('');
  const scales = [
    [0, 0],
    [60, 0],
    [30, 15],
    [0, 30],
    [60, 30],
  ]
    .map(([x, y]) => `<g>${wave(x!, y! + 15)}</g>`)
    .join('');
  return picture(
    'zhujiezuoyou.jpg',
    60,
    30,
    `<rect width="60" height="30" fill="#33130f"/><g fill="#33130f" stroke="#5a2a1c" stroke-width="1.2">${scales}</g>`,
  );
}

/** Falls to the lower left; its head is the bottom of the picture. */
export function shootingStar(): Picture {
  return picture(
    'img_liuxing.png',
    70,
    70,
    `<path d="M8 62L68 2L14 66Z" fill="${across('#ffffff', '#fff3c499 30%', '#fff3c400')}"/>` +
      `<circle cx="11" cy="62" r="7" fill="${round('#ffffff', '#fff3c4aa 40%', '#fff3c400')}"/>`,
  );
}
