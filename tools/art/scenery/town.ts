import { town } from '#src/gamePlay/ui/town';
import { mix, tint } from '../color';
import { type Picture, picture } from '../Picture';
import { across, blur, down, fibre, round } from '../paint';
import { noiseLine, randomFrom } from '../random';
import { lantern } from './buildings';
import { birds, mist, ridge, sun } from './land';
import { landmarks, signBoard } from './landmarks';
import { flower, pine, tree } from './plants';

const { layers, buildings, footRoom } = town;

/** The buildings without their signs, and the signs, named by the controls that show them. */
export function townBuildings(): Picture[] {
  return Object.entries(buildings).flatMap(([control, { name }]) => {
    const { width, height, draw } = landmarks[control]!;
    const file = control.replace('img', '').toLowerCase();
    return [
      picture(
        `town_${file}.png`,
        width,
        height,
        `<g transform="translate(${width / 2} ${height - footRoom})">${draw()}</g>`,
      ),
      picture(`sign_${file}.png`, 140, 54, signBoard(name)),
    ];
  });
}

/** The four layers that move at their own speed behind, under and before the buildings. */
export function townLayers(): Picture[] {
  return [
    picture('town_1.jpg', layers[1].width, 800, sky(layers[1].width)),
    picture('town_2.png', layers[2].width, 420, hills(layers[2].width)),
    picture('town_3.png', layers[3].width, town.height - layers[3].y, meadows(layers[3].width)),
    picture('town_4.png', layers[4].width, town.height - layers[4].y, foreground(layers[4].width)),
  ];
}

function sky(width: number): string {
  const haze = '#fbeecb';
  return [
    `<rect width="${width}" height="800" fill="${down('#6fb3c4', '#a9d2cd 30%', '#f3e6c2 62%', '#fbeecb')}"/>`,
    sun(820, 250, 44, '#fffdf0', '#fff0bd'),
    ...[3, 9, 14].map((seed, i) => clouds(120 + i * 370, 150 + (i % 2) * 90, seed)),
    ridge({ seed: 12, width, top: 210, foot: 560, color: '#8fb0ae', haze, peak: 170, steep: 0.9 }),
    mist(width, 500, 80, '#fff6dd', 0.8, 4),
    ridge({ seed: 27, width, top: 330, foot: 640, color: '#7ba08e', haze, peak: 210, steep: 0.7 }),
    mist(width, 590, 90, '#fff6dd', 0.9, 6),
    ridge({
      seed: 41,
      width,
      top: 450,
      foot: 720,
      color: '#6f9a72',
      haze: '#dfe6b4',
      peak: 150,
      steep: 0.3,
    }),
    birds(420, 240, 5, 11, '#4d6a6c'),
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

/** Slabs of stone with grass at both sides. */
function road(path: string, width: number): string {
  const stroke = (color: string, size: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linejoin="round" ${more}/>`;
  return (
    stroke('#8a8a55', width + 9, 'opacity=".5" stroke-linecap="round"') +
    stroke('#b08f5c', width + 3, 'stroke-linecap="round"') +
    stroke('#dcc694', width, 'stroke-linecap="round"') +
    stroke('#ecdcb4', width * 0.9, `stroke-dasharray="${width * 0.8} 2.5"`) +
    stroke('#d3bc88', 2) +
    stroke('#f6ebcd', width * 0.3, `stroke-dasharray="${width * 0.5} ${width * 1.9}" opacity=".6"`)
  );
}

/** A worn place before each building of the layer. */
function yards(layer: 2 | 3, top: number): string {
  return Object.entries(buildings)
    .filter(([, place]) => place.layer === layer)
    .map(([control, { x, y }]) => {
      const rx = landmarks[control]!.width * 0.48;
      return (
        `<ellipse cx="${x}" cy="${y - top + 2}" rx="${rx + 6}" ry="26" fill="#8a8a55" opacity=".5"/>` +
        `<ellipse cx="${x}" cy="${y - top}" rx="${rx}" ry="22" fill="${round('#f3e5c0', '#e4d0a0')}" stroke="#b79c68" stroke-width="2"/>`
      );
    })
    .join('');
}

/** Trees, bushes and flowers wherever no building and no road is. */
function garden(
  width: number,
  rows: [number, number, number][],
  layer: 2 | 3,
  top: number,
  seed: number,
): string {
  const random = randomFrom(seed);
  const taken = Object.entries(buildings).filter(([, place]) => place.layer === layer);
  const free = (x: number, y: number) =>
    taken.every(([control, place]) => {
      const half = landmarks[control]!.width / 2;
      return Math.abs(x - place.x) > half + 14 || y + top > place.y + 60 || y + top < place.y - 150;
    });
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

function hills(width: number): string {
  const { y: top } = layers[2];
  return [
    meadow(width, 96, 420, 70, '#a9c48a', 5),
    garden(width, [[168, 74, 16]], 2, top, 7),
    meadow(width, 168, 420, 30, '#9dbb78', 9),
    road(`M-20 236Q180 200 380 226T760 226T1140 232T${width + 20} 222`, 20),
    yards(2, top),
    garden(
      width,
      [
        [226, 92, 13],
        [282, 104, 10],
      ],
      2,
      top,
      21,
    ),
    blossoms(width, 240, 300, 40, 3),
  ].join('');
}

function meadows(width: number): string {
  const { y: top } = layers[3];
  return [
    meadow(width, 4, 674, 44, '#93b566', 15),
    garden(width, [[86, 96, 15]], 3, top, 33),
    meadow(width, 118, 674, 30, '#8aae5c', 18),
    road(
      'M440 236C420 300 330 330 360 400S430 440 440 462M1130 236C1170 300 1240 330 1230 400T1270 474M850 466C820 400 740 360 700 300T690 226',
      26,
    ),
    road(`M-20 244Q230 214 460 236T900 232T1340 238T${width + 20} 226`, 34),
    road(`M-20 476Q240 452 480 474T960 482T1440 478T${width + 20} 470`, 40),
    yards(3, top),
    garden(width, [[316, 116, 12]], 3, top, 45),
    blossoms(width, 250, 430, 70, 8),
    pond(width),
    blossoms(width, 500, 540, 40, 12),
  ].join('');
}

/** The water along the town's lower edge, mostly behind the bottom bar. */
function pond(width: number): string {
  const random = randomFrom(19);
  const line = noiseLine(44);
  let shore = `M0 674`;
  for (let x = 0; x <= width; x += 16) shore += `L${x} ${(534 + line(x / 160) * 26).toFixed(1)}`;
  shore += `L${width} 674Z`;
  const pads = Array.from({ length: 26 }, () => {
    const x = random() * width;
    const y = 578 + random() * 70;
    const r = 12 + random() * 12;
    return (
      `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${r.toFixed()}" ry="${(r * 0.42).toFixed()}" fill="${mix('#5d9a58', '#86b85e', random())}" stroke="#3d6f45" stroke-width="1.4"/>` +
      (random() > 0.6 ? flower(x, y - 6, 8, '#f9c6d2') : '')
    );
  });
  return (
    `<path d="${shore}" fill="#c9b98a" transform="translate(0 -7)"/>` +
    `<path d="${shore}" fill="${down('#8fd0cc', '#4f9fa8')}" filter="${fibre(120, 6, 0.14, 4)}"/>${pads.join('')}`
  );
}

/** Close to the viewer: lanterns on their posts and reeds along the water. */
function foreground(width: number): string {
  const random = randomFrom(77);
  const reeds = Array.from({ length: 46 }, () => {
    const x = random() * width;
    const blades = Array.from({ length: 7 }, () => {
      const lean = (random() - 0.5) * 50;
      const height = 50 + random() * 60;
      const color = mix('#4f7a44', '#8fb05a', random());
      return `<path d="M${x.toFixed()} 250Q${x.toFixed()} ${(250 - height * 0.6).toFixed()} ${(x + lean).toFixed()} ${(250 - height).toFixed()}" stroke="${color}"/>`;
    });
    return blades.join('');
  });
  const posts = [300, 900, 1500, 2060].map(
    (x) =>
      `<g transform="translate(${x} 0)"><path d="M0 250V44M-2 52H44" stroke="#2b1712" stroke-width="9"/><path d="M0 250V46M0 52H42" stroke="#8a4a2c" stroke-width="5"/>` +
      `<g transform="translate(40 54)">${lantern(46)}</g></g>`,
  );
  return `${posts.join('')}<g fill="none" stroke-width="5" stroke-linecap="round">${reeds.join('')}</g>`;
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
