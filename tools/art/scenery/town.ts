/*
 * Draws the pictures of a town as SVG strings: three for each building, four layers around them,
 * two plain tiles, a cloth pattern and a shooting star. The places come from the imported town
 * table, so courts and trees follow the buildings when these move. Inside a layer the strings run
 * from far to near, and a later one covers those before it. Parts that scatter things start a
 * stream from a seed of their own, so a change in one leaves the others as they are.
 */
import { town } from '#src/gamePlay/ui/funEntrance/town';
import { mix, tint } from '../color';
import { type Picture, picture } from '../Picture';
import { across, down, fibre, grey, round } from '../paint';
import { noiseLine, randomFrom } from '../random';
import { building, lantern, type Style } from './buildings';
import { birds, mist, ridge, sun, water } from './land';
import { landmarks, signBoard } from './landmarks';
import { flower, pine, tree } from './plants';

const { layers, buildings, footRoom } = town;

interface Size {
  width: number;
  height: number;
}

type Control = keyof typeof buildings;

/**
 * Object.keys returns plain strings, hence the cast. The order of the keys is the order in which
 * pictures and courts are made.
 */
const controls = Object.keys(buildings) as Control[];

/**
 * The top of the sky and the tile above.png share this colour; if they differed, a seam would show
 * on high screens.
 */
const skyTop = '#1f4050';
/**
 * Shared in the same way by the water in quay and the tile below.png.
 */
const deepWater = '#223b42';

/**
 * The buildings without their signs, the same ones in grey for the time before they open, and the
 * signs; named by the controls that show them.
 */
export function townBuildings(): Picture[] {
  return controls.flatMap((control) => {
    const { width, height, name } = buildings[control];
    // The key without its prefix, in small letters: imgClan becomes clan, and the files are
    // town_clan.png, closed_clan.png and sign_clan.png.
    const file = control.replace('img', '').toLowerCase();
    // Moves the origin of the landmark to the middle of the picture, footRoom above its lower
    // edge. Every key of buildings needs a landmark of the same name.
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
  // Only the width is handed to the drawing. Heights are written out in the layers below, so a new
  // layer height means changing their numbers too.
  const layer = (name: string, { width, height }: Size, draw: (width: number) => string) =>
    picture(name, width, height, draw(width));
  // The sky fills its picture and can be a JPEG, which has no transparency. The other three lie
  // over it and need the clear parts of a PNG.
  return [
    layer('town_1.jpg', layers[1], sky),
    layer('town_2.png', layers[2], hills),
    layer('town_3.png', layers[3], meadows),
    layer('town_4.png', layers[4], foreground),
  ];
}

function sky(width: number): string {
  const haze = '#f6d39a';
  // The two ridges go from far to near, each followed by mist over its lower part, so the next one
  // rises out of haze.
  return [
    `<rect width="${width}" height="880" fill="${down(skyTop, '#3f6674 22%', '#a88a78 42%', '#eba562 56%', '#fbd692 70%')}"/>`,
    stars(width),
    sun(width / 2 + 60, 430, 50, '#fff3cf', '#ffd98f'),
    mist(width, 330, 90, '#f6d7a4', 0.3, 3),
    ridge({ seed: 15, width, top: 300, foot: 640, color: '#8a7d72', haze, peak: 200, steep: 0.55 }),
    mist(width, 575, 80, '#fbe0ac', 0.7, 4),
    ridge({ seed: 27, width, top: 405, foot: 715, color: '#66736c', haze, peak: 210, steep: 0.7 }),
    mist(width, 665, 90, '#fbe0ac', 0.8, 6),
    birds(560, 392, 5, 10, '#3b3a38'),
  ].join('');
}

function stars(width: number): string {
  const random = randomFrom(31);
  return Array.from({ length: 90 }, () => {
    // The power 1.5 gathers the stars near the top: a draw of 0.5 lands at y 106 and not at 150.
    const y = random() ** 1.5 * 300;
    // Stars fade towards the horizon. The divisor 320 is larger than the greatest y of 300, so the
    // factor stays above zero: it is 1 at the top and about 0.06 at the lowest star.
    const opacity = (1 - y / 320) * (0.4 + random() * 0.6);
    return `<circle cx="${(random() * width).toFixed()}" cy="${y.toFixed()}" r="${(0.7 + random() * 1.3).toFixed(1)}" fill="#fff6dc" opacity="${opacity.toFixed(2)}"/>`;
  }).join('');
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
  // The edge is sampled every 12 units. Dividing x by 190 stretches the noise into long waves, and
  // swing sets their height around top.
  const line = noiseLine(seed);
  let edge = '';
  for (let x = 0; x <= width; x += 12) {
    // Zero is falsy, so only the first point gets M and the rest are joined with L.
    edge += `${x ? 'L' : 'M'}${x} ${(top + line(x / 190) * swing).toFixed(1)}`;
  }
  // The edge is used twice: closed down to bottom for the grass, then left open for a light line
  // that follows the upper side only.
  return (
    `<path d="${edge}L${width} ${bottom}H0Z" fill="${down(tint(color, 0.16), color, tint(color, -0.2))}" filter="${fibre(30, 8, 0.12, seed)}"/>` +
    `<path d="${edge}" fill="none" stroke="#ffdf9c" stroke-width="3" opacity=".55"/>`
  );
}

/** A paved street with a kerb at both sides. */
function road(path: string, width: number): string {
  // The part called more carries the attributes in which the strokes differ, above all caps and
  // dashes.
  const stroke = (color: string, size: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linejoin="round" ${more}/>`;
  // Seven strokes on one path, most of them narrower than the one before, so each leaves a border
  // of the last. A width of 34 starts at 46 for the shadow and ends at about 4 for the shine. The
  // gaps of 2.5 in the dashes let the colour below show as joints between slabs. Dashed strokes
  // must keep their flat caps, since round ones would fill those gaps.
  return (
    stroke('#3c4a36', width + 12, 'opacity=".45" stroke-linecap="round"') +
    stroke('#6f5b45', width + 5, 'stroke-linecap="round"') +
    stroke('#a98f6c', width, 'stroke-linecap="round"') +
    stroke('#c9ae84', width * 0.92, `stroke-dasharray="${width * 0.7} 2.5"`) +
    stroke('#a58a67', width * 0.36) +
    stroke('#d3b98d', width * 0.3, `stroke-dasharray="${width * 0.85} 2.5"`) +
    stroke('#f0d9a8', width * 0.12, `stroke-dasharray="${width * 0.5} ${width * 1.9}" opacity=".6"`)
  );
}

/** The buildings of a layer, with their places on its picture. */
function standing(layer: 2 | 3): { x: number; y: number; width: number }[] {
  // The table holds y for the whole town, while a layer is drawn from its own upper edge. In a
  // layer that starts at 500, a building at 700 therefore stands at 200. The x value is used as it
  // is.
  return controls
    .map((control) => buildings[control])
    .filter((place) => place.layer === layer)
    .map(({ x, y, width }) => ({ x, y: y - layers[layer].y, width }));
}

/** A round court of stone before each building of the layer, warm from its light. */
function yards(layer: 2 | 3): string {
  return standing(layer)
    .map(({ x, y, width }) => {
      // All rings share one flatness, 0.17 of their width. For a building 300 wide, the outer ring
      // has radii of 156 and 27.
      const ring = (part: number, more: string) =>
        `<ellipse cx="${x}" cy="${y}" rx="${(width * part).toFixed()}" ry="${(width * part * 0.17).toFixed()}" ${more}/>`;
      // From the largest to the smallest: the filled court would hide the two thin rings if it
      // came after them.
      return (
        ring(0.52, 'fill="#3c4a36" opacity=".5"') +
        ring(0.49, `fill="${round('#f3dca8', '#c3a67a')}" stroke="#6f5b45" stroke-width="3"`) +
        ring(0.41, 'fill="none" stroke="#a98f6c" stroke-width="2"') +
        ring(0.33, 'fill="none" stroke="#a98f6c" stroke-width="1.4" stroke-dasharray="16 3"')
      );
    })
    .join('');
}

/**
 * homes picks from this list with i % 3, so a fourth entry would not be used until that number
 * changes.
 */
const houses: Style[] = [
  {
    tiles: '#56666e',
    wood: '#7a4230',
    wall: '#d3b98c',
    trim: '#a07a48',
    light: '#ffd487',
    base: 8,
  },
  {
    tiles: '#74594a',
    wood: '#5f3d2b',
    wall: '#cfb384',
    trim: '#946f42',
    light: '#ffcf7c',
    base: 8,
  },
  {
    tiles: '#4c6a66',
    wood: '#6b3828',
    wall: '#d6bd92',
    trim: '#aa8549',
    light: '#ffd487',
    base: 8,
  },
];

/** Homes of the town's people; nobody can enter them. */
function homes(places: [x: number, y: number, scale: number][]): string {
  return places
    .map(([x, y, scale], i) => {
      // The position in the list decides the look: ground floors are 96, 110 and 124 wide in turn.
      const storeys = [{ width: 96 + (i % 3) * 14, height: 38, eaves: 20, roof: 34 }];
      // The second house of every three gets a narrower upper storey. Of five places these are the
      // second and the fifth.
      if (i % 3 === 1) storeys.push({ width: 58, height: 28, eaves: 16, roof: 30 });
      // The shadow is scaled by hand because it lies outside the scaled group.
      return (
        `<ellipse cx="${x}" cy="${y + 2}" rx="${82 * scale}" ry="${9 * scale}" fill="#26331f" opacity=".4"/>` +
        `<g transform="translate(${x} ${y}) scale(${scale})">${building(storeys, houses[i % 3]!)}</g>`
      );
    })
    .join('');
}

type Row = [y: number, size: number, count: number];

/** Trees wherever no building is. */
function garden(width: number, rows: Row[], layer: 2 | 3, seed: number): string {
  const random = randomFrom(seed);
  // Only buildings of the same layer count, in the coordinates of that layer; those of the other
  // layer do not keep trees away.
  const taken = standing(layer);
  // A spot is free when, for every building, it lies beside it, well below its foot or far above
  // it. A building 200 wide at (500, 300) blocks x from 386 to 614 and y from 150 to 360. With no
  // buildings in the layer every spot is free.
  const free = (x: number, y: number) =>
    taken.every(
      (one) => Math.abs(x - one.x) > one.width / 2 + 14 || y > one.y + 60 || y < one.y - 150,
    );
  // A kind may stand in this list twice to become more frequent, since each entry has the same
  // chance.
  const kinds = [
    (size: number, i: number) => tree(size, '#5f7f4c', '#4c3526', i),
    (size: number, i: number) => pine(size * 1.1, '#46694c', '#4c3526', i),
    (size: number, i: number) => tree(size * 0.9, '#dc93a0', '#4c3526', i),
    (size: number, i: number) => tree(size * 0.9, '#8f9448', '#4c3526', i),
  ];
  const plants = rows.flatMap(([y, size, count]) =>
    Array.from({ length: count }, (_, i) => {
      // Every plant has its own slot and uses the first four fifths of it, so trees spread evenly
      // without standing in line. With a count of 20, the plant with i = 3 falls between 15 and 19
      // percent of the width.
      const x = ((i + random() * 0.8) / count) * width;
      const kind = kinds[Math.floor(random() * kinds.length)]!;
      const height = size * (0.8 + random() * 0.4);
      // Up to 18 units lower than the row, so that the feet do not form a straight line.
      const ground = y + random() * 18;
      // Checked after all four draws, so a spot that is taken still uses its numbers. Moving a
      // building then clears or fills the spots around it and leaves the other trees alone.
      if (!free(x, ground)) return '';
      // The shadow is as wide as the grown tree asks for, and i + seed gives neighbours different
      // shapes.
      return (
        `<ellipse cx="${x.toFixed()}" cy="${ground.toFixed()}" rx="${(height * 0.26).toFixed()}" ry="${(height * 0.06).toFixed()}" fill="#26331f" opacity=".35"/>` +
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
    // Slots as in garden, but filled to their whole length, so bushes may touch and close the
    // line.
    const x = ((i + random()) / count) * width;
    const r = 9 + random() * 12;
    const color = mix('#45663a', '#6d8a48', random());
    const at = (y + random() * 16).toFixed();
    // Where two numbers follow each other without a space, the minus sign of the second one
    // separates them. The radius therefore has to stay positive, as its range from 9 to 21
    // ensures.
    return (
      `<g transform="translate(${x.toFixed()} ${at})"><ellipse cy="1" rx="${r * 1.5}" ry="${r * 0.3}" fill="#26331f" opacity=".35"/>` +
      `<path d="M${-r * 1.4} 0C${-r * 1.6} ${-r}${-r * 0.6} ${-r * 1.3}${-r * 0.4} ${-r * 0.9}C${-r * 0.2} ${-r * 1.7} ${r * 0.7} ${-r * 1.5} ${r * 0.6} ${-r * 0.8}C${r * 1.5} ${-r} ${r * 1.6} 0 ${r * 1.3} 0Z" fill="${down(tint(color, 0.25), tint(color, -0.25))}"/></g>`
    );
  }).join('');
}

/** Street lamps: a lantern on a post, and its light on the ground. */
function lamps(places: [x: number, y: number][], height = 92): string {
  // The foot of the post is at (x, y). The arm reaches to the right, so light and lantern sit 18
  // and 19 units beside the post. Each line is drawn twice, dark and thick below, brown and thin
  // above, which gives it an outline.
  return places
    .map(
      ([x, y]) =>
        `<ellipse cx="${x + 18}" cy="${y}" rx="70" ry="15" fill="${round('#ffd27a88', '#ffd27a00')}"/>` +
        `<g transform="translate(${x} ${y})"><path d="M0 0V${-height}M-2 ${4 - height}H24" stroke="#1c120d" stroke-width="7"/><path d="M0 0V${2 - height}M0 ${4 - height}H22" stroke="#7a4630" stroke-width="3.6"/>` +
        `<g transform="translate(19 ${4 - height})">${lantern(36)}</g></g>`,
    )
    .join('');
}

function blossoms(width: number, top: number, bottom: number, count: number, seed: number): string {
  const random = randomFrom(seed);
  const colors = ['#f6ead2', '#eeb0ba', '#f3cf78', '#e39a84'];
  // The factor 4 in the choice of colour is the length of colors and has to change with it. No
  // turn is passed, so all these flowers stand the same way.
  return Array.from({ length: count }, () =>
    flower(
      random() * width,
      top + random() * (bottom - top),
      3 + random() * 2.5,
      colors[Math.floor(random() * 4)]!,
    ),
  ).join('');
}

/** The upper town, up to the hills behind it. */
function hills(width: number): string {
  // The second meadow comes after the first trees and homes and covers the ground at their feet,
  // so they seem to stand behind a rise. The street starts and ends 20 units outside the picture,
  // where its round ends cannot be seen.
  return [
    meadow(width, 76, 400, 70, '#7b8a62', 5),
    garden(width, [[150, 70, 24]], 2, 7),
    homes([
      [60, 186, 0.62],
      [560, 184, 0.66],
      [1040, 188, 0.66],
      [1480, 186, 0.64],
      [1980, 184, 0.62],
    ]),
    meadow(width, 176, 400, 24, '#6c8153', 9),
    yards(2),
    road(`M-20 268Q250 252 520 266T1040 264T1560 268T${width + 20} 262`, 24),
    blossoms(width, 292, 330, 40, 3),
  ].join('');
}

/** The lower town with its two streets, down to the water. */
function meadows(width: number): string {
  // Goes down the slope step by step. The two short lanes come before the courts, which cover
  // their ends, while the main street crosses over the courts. The lamps with the higher posts
  // must follow quay, because their feet at y 516 stand on the bank it paints from 512 to 546.
  return [
    meadow(width, 8, 849, 30, '#637a49', 15),
    garden(width, [[98, 84, 20]], 3, 33),
    homes([
      [120, 116, 0.92],
      [342, 110, 0.86],
      [826, 108, 0.86],
      [1280, 112, 0.88],
      [1736, 110, 0.86],
    ]),
    road('M700 214C740 250 780 270 812 330M1160 214C1200 250 1250 280 1276 330', 24),
    yards(3),
    road(`M-20 220Q250 200 520 216T1040 214T1560 218T${width + 20} 212`, 34),
    hedge(width, 252, 44, 5),
    blossoms(width, 300, 400, 80, 8),
    homes([
      [124, 344, 1],
      [594, 340, 0.98],
      [1056, 342, 1],
      [1512, 342, 0.96],
      [1998, 340, 1],
    ]),
    garden(width, [[306, 76, 14]], 3, 45),
    road(`M-20 396Q250 388 520 398T1040 396T1560 398T${width + 20} 394`, 20),
    lamps([
      [468, 250],
      [1186, 250],
      [1400, 250],
      [1846, 250],
      [40, 250],
    ]),
    road(`M-20 482Q250 468 520 480T1040 482T1560 480T${width + 20} 476`, 36),
    quay(width),
    lamps(
      [
        [210, 516],
        [690, 516],
        [1170, 516],
        [1650, 516],
      ],
      104,
    ),
  ].join('');
}

/** The water along the town's lower edge behind a bank of stone; low screens hide most of it. */
function quay(width: number): string {
  const random = randomFrom(19);
  const top = 512;
  // Joints for two courses of stone: the lower joint is shifted by 23, half a stone, so that the
  // courses are bonded. Rounding the count up carries them to the right edge.
  const stones = Array.from({ length: Math.ceil(width / 46) }, (_, i) => {
    const x = i * 46 + random() * 14;
    return `M${x.toFixed()} ${top + 8}V${top + 20}M${(x + 23).toFixed()} ${top + 20}V${top + 32}`;
  });
  const pads = Array.from({ length: 38 }, () => {
    const x = random() * width;
    // Keeps the pads between y 576 and 836, below the bank and inside the water, which ends at
    // 849.
    const y = top + 64 + random() * 260;
    const r = 12 + random() * 14;
    // A pad bears a flower when the last draw is above 0.55, a little less than every second time.
    return (
      `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${r.toFixed()}" ry="${(r * 0.42).toFixed()}" fill="${mix('#3f6b48', '#5f8850', random())}" stroke="#274a35" stroke-width="1.4"/>` +
      (random() > 0.55 ? flower(x, y - 6, 9, '#eeb0ba') : '')
    );
  });
  // The water starts at 542, four units behind the lower edge of the bank, so no gap can open. The
  // shadow under the bank lies on the water and has to come before the stone.
  return (
    water(width, top + 30, 849, '#a98a70', deepWater, '#ffdf9c', width / 2, 4) +
    `<rect y="${top + 32}" width="${width}" height="16" fill="${down('#1c2a2eaa', '#1c2a2e00')}"/>` +
    `<rect y="${top}" width="${width}" height="34" fill="${down('#c9b08a', '#85735c 30%', '#5d5143')}" stroke="#2b211a" stroke-width="2"/>` +
    `<path d="M0 ${top + 8}H${width}M0 ${top + 20}H${width}${stones.join('')}" stroke="#463b30" stroke-width="1.6" opacity=".8"/>` +
    `<path d="M0 ${top + 2}H${width}" stroke="#ffe3a8" stroke-width="3" opacity=".8"/>${pads.join('')}`
  );
}

/** Close to the viewer: reeds in the water. */
function foreground(width: number): string {
  const random = randomFrom(77);
  // The water line on which all reeds stand; the tips are counted upwards from it.
  const base = 286;
  const reeds = Array.from({ length: 40 }, () => {
    // Rounded once, so that the ripple and all seven blades start from exactly the same point.
    const x = Math.round(random() * width);
    const blades = Array.from({ length: 7 }, () => {
      const lean = (random() - 0.5) * 50;
      const height = 50 + random() * 70;
      const color = mix('#33513a', '#5f7c44', random());
      // The control point lies straight above the root at 0.6 of the height, so a blade rises
      // upright and bends only near its tip, by up to 25 units to either side.
      return `<path d="M${x} ${base}Q${x} ${(base - height * 0.6).toFixed()} ${(x + lean).toFixed()} ${(base - height).toFixed()}" stroke="${color}" stroke-width="5"/>`;
    });
    return `<ellipse cx="${x}" cy="${base}" rx="20" ry="3" stroke="#ffe3a8" stroke-width="2" opacity=".4"/>${blades.join('')}`;
  });
  // The group turns off the fill and rounds the ends for everything inside; without it the curved
  // blades would be filled with black.
  return `<g fill="none" stroke-linecap="round">${reeds.join('')}</g>`;
}

/** Goes on above the sky and below the water on very high screens. */
export function farGrounds(): Picture[] {
  // A tile of a single colour can be stretched or repeated to any size, so 16 units are enough.
  const plain = (name: string, color: string) =>
    picture(name, 16, 16, `<rect width="16" height="16" fill="${color}"/>`);
  return [plain('above.png', skyTop), plain('below.png', deepWater)];
}

/** What fills the screen beside and behind the town: a pattern that repeats without a seam. */
export function cloth(): Picture {
  // From large to small, because each circle is filled with the colour of the cloth and would hide
  // any smaller one painted before it.
  const wave = (x: number, y: number) =>
    [30, 22, 14, 6].map((r) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('');
  // Rows are 15 apart and shifted by 30, half the tile. Circles at x 0 and 60 give two halves that
  // meet when the tile repeats, and the rows at 0 and 30 match one tile height. Later rows cover
  // the lower half of earlier ones, which leaves scales.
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
  // The tail narrows from the head at (11, 62) to the upper right corner, and its colours run from
  // solid white to fully clear. The glow is painted last and covers the blunt end of the tail.
  return picture(
    'img_liuxing.png',
    70,
    70,
    `<path d="M8 62L68 2L14 66Z" fill="${across('#ffffff', '#fff3c499 30%', '#fff3c400')}"/>` +
      `<circle cx="11" cy="62" r="7" fill="${round('#ffffff', '#fff3c4aa 40%', '#fff3c400')}"/>`,
  );
}
