/*
 * Builds large backgrounds as strings of SVG elements, painted from back to front: sky first, then
 * land and near things, with shade, grain or sparks last. The order in each list is therefore the
 * depth of the picture, and moving an entry changes what covers what. The views that return a
 * string leave it to the caller to wrap it with picture(), and are laid out for 750 by 1625; the
 * camp views wrap their own, at 750 by 1000. Ridges take fixed seeds, so a view that shows the
 * same ridge twice has to repeat its seed.
 */
import { type Picture, picture } from '../Picture';
import { across, blur, down, grain, round } from '../paint';
import { randomFrom } from '../random';
import { building, lantern, type Style } from './buildings';
import { birds, mist, ridge, rock, sun, water, waterfall } from './land';
import { landmarks } from './landmarks';
import { bough, pine } from './plants';

const evening: Style = {
  tiles: '#3c5560',
  wood: '#93362a',
  wall: '#d9b98a',
  trim: '#d0983f',
  light: '#ffd07a',
  base: 14,
};

/** Behind the loading and login screens: a pavilion over a lake, mountains in evening light. */
export function lakeAtDusk(): string {
  const width = 750;
  const haze = '#f3cf96';
  // The water starts here and reflection() derives its mirror line from the same value, so the two
  // move together.
  const shore = 1010;
  // The reflection has to follow the water, which would paint over it, and come before the cliff
  // and the boat, which stand in front. The dark gradient from y = 1090 tints the boat and the
  // foot of the cliff but not the bough, which is added later.
  return [
    `<rect width="750" height="1625" fill="${down('#1f4050', '#46707a 12%', '#c79a78 25%', '#f0a860 36%', '#f9cf88 48%', '#fbe3b0 62%')}"/>`,
    sun(470, 520, 58, '#fff3cf', '#ffd98f'),
    mist(width, 250, 160, '#f6d7a4', 0.35, 3),
    ridge({ seed: 21, width, top: 430, foot: 860, color: '#8d8272', haze, peak: 150, steep: 0.9 }),
    mist(width, 760, 110, '#fbe3b4', 0.8, 5),
    ridge({ seed: 8, width, top: 560, foot: 930, color: '#5f6a68', haze, peak: 190, steep: 0.8 }),
    mist(width, 860, 100, '#fae0b0', 0.85, 8),
    ridge({
      seed: 33,
      width,
      top: 730,
      foot: 1020,
      color: '#3a4a4c',
      haze: '#e9c48c',
      peak: 170,
      steep: 0.4,
    }),
    birds(250, 470, 5, 13, '#3b3a38'),
    mist(width, 985, 60, '#fbe5ba', 0.9, 12),
    water(width, shore, 1625, '#e6b87c', '#1b2a30', '#ffe7b0', 470),
    reflection(shore),
    cliff(),
    boat(190, 1120),
    `<rect y="1090" width="750" height="535" fill="${down('#10181c00', '#0e1a20aa 45%', '#0a1014ee')}"/>`,
    `<g transform="translate(-14 214) rotate(12)">${bough(400, '#f2a9a4', '#241917', 6)}</g>`,
    `<rect width="750" height="1625" fill="${round('#00000000 62%', '#0a080866')}"/>`,
    `<rect width="750" height="1625" fill="#f3d9a8" opacity=".04" filter="${grain(2, 0.4)}"/>`,
  ].join('');
}

function cliff(): string {
  // Both outlines run to x = 800, past the picture's edge at 750, so the right side is cut off and
  // the cliff seems to go on.
  const far: [number, number][] = [
    [800, 800],
    [690, 806],
    [560, 842],
    [470, 860],
    [446, 900],
    [452, 960],
    [424, 1020],
    [430, 1070],
    [800, 1080],
  ];
  const near: [number, number][] = [
    [800, 930],
    [690, 946],
    [640, 990],
    [590, 1000],
    [540, 1046],
    [470, 1060],
    [420, 1092],
    [560, 1106],
    [800, 1130],
  ];
  // The waterfall goes between the two rocks: it lies on the far one, while the near one hides
  // whatever it paints below the near edge, which is at y = 1046 where x = 540.
  return (
    rock(far, '#5d6457', 4) +
    `<path d="M470 862Q560 838 640 846T752 838V850Q640 852 560 862Q510 866 468 872Z" fill="#6d7d4c"/>` +
    `<g transform="translate(606 852)">${building(
      [
        { width: 150, height: 56, eaves: 38, roof: 44 },
        { width: 96, height: 44, eaves: 32, roof: 58 },
      ],
      evening,
    )}</g>` +
    `<g transform="translate(496 866)">${pine(150, '#3e5a48', '#35261e', 3)}</g>` +
    `<g transform="translate(728 852) scale(-1 1)">${pine(230, '#35503f', '#35261e', 9)}</g>` +
    `<g transform="translate(524 800)">${lantern(26)}</g><g transform="translate(690 800)">${lantern(26)}</g>` +
    waterfall(540, 868, 1050, 26) +
    rock(near, '#444d44', 7) +
    mist(750, 1100, 46, '#fbe3b6', 0.5, 15)
  );
}

/**
 * Maps y to 2060 - y when shore is 1010, so the fixed line is y = 1030: the ridge's foot at 1020
 * lands on 1040 and its top level of 730 on 1330. The arguments have to equal those of the nearest
 * ridge in lakeAtDusk(), or the mirrored outline no longer matches the mountains above it.
 */
function reflection(shore: number): string {
  return (
    `<g transform="translate(0 ${shore * 2 + 40}) scale(1 -1)" opacity=".28" filter="${blur(5)}">` +
    `${ridge({ seed: 33, width: 750, top: 730, foot: 1020, color: '#3a4a4c', haze: '#e9c48c', peak: 170, steep: 0.4 })}</g>`
  );
}

function boat(x: number, y: number): string {
  return (
    `<g transform="translate(${x} ${y})"><path d="M-66-8C-40 12 40 12 70-12C50 0-40 0-66-8Z" fill="#1d1614"/>` +
    '<path d="M-22-2C-20-26 22-28 26-4Z" fill="#4a3526" stroke="#1d1614" stroke-width="2"/>' +
    '<path d="M44-6C42-20 46-30 52-34C58-30 60-18 58-8Z" fill="#2a2523"/><path d="M38-34L52-46L66-34Z" fill="#6a5233"/><path d="M62-30L84 12" stroke="#1d1614" stroke-width="2"/>' +
    `<g transform="translate(-50-34) scale(.55)">${lantern(36)}</g></g>`
  );
}

/** Rice paper with a far range in thin ink: the ground of screens that fill the stage. */
export function inkOnPaper(): string {
  const [width, height] = [750, 1625];
  const paper = '#f3e6c8';
  const range = (seed: number, top: number, foot: number, color: string, peak: number) =>
    ridge({ seed, width, top, foot, color, haze: paper, peak, steep: 0.8 });
  // Opacity sits on the group and not on the single ridges: overlapping ranges are first painted
  // over each other and then thinned together.
  return [
    `<rect width="${width}" height="${height}" fill="${down('#f8eed6', paper, '#e6d3a6')}"/>`,
    sun(560, 250, 44, '#e9a58a', '#f3d9b0'),
    `<g opacity=".34">${range(52, 260, 560, '#9c9678', 170)}${range(37, 360, 660, '#86846c', 200)}</g>`,
    birds(180, 300, 4, 12, '#9c8f70'),
    `<g opacity=".3">${range(18, 1180, 1500, '#9c9678', 190)}</g>`,
    `<g transform="translate(-10 1625)" opacity=".3">${pine(330, '#8f9a76', '#8a7a5c', 5)}</g>`,
    `<rect width="${width}" height="${height}" fill="#a98a55" opacity=".07" filter="${grain(3, 0.5)}"/>`,
    `<rect width="${width}" height="${height}" fill="${round('#a8824800 60%', '#8a623055')}"/>`,
  ].join('');
}

/** A hall of dark lacquer with a lit floor: behind heroes, cards and contests. */
export function lacquerHall(): string {
  // x is the middle of the pillar: pillar(60, 70) spans 25 to 95, and its foot 15 to 105. The foot
  // reaches from 1150 to 1196, across the floor's edge at 1180, so pillars have to be painted
  // after the floor.
  const pillar = (x: number, w: number) =>
    `<rect x="${x - w / 2}" y="0" width="${w}" height="1180" fill="${across('#3a0f0b', '#a8382a 35%', '#5a1a12 75%', '#2a0a08')}"/>` +
    `<rect x="${x - w / 2 - 10}" y="1150" width="${w + 20}" height="46" rx="8" fill="${down('#b9a27a', '#5f4a30')}"/>` +
    `<path d="M${x - w / 2} 190h${w}M${x - w / 2} 206h${w}" stroke="#d8a347" stroke-width="5"/>`;
  const planks = Array.from({ length: 11 }, (_, i) => {
    const x = 375 + (i - 5) * 150;
    return `M${375 + (i - 5) * 62} 1180L${x + (x - 375) * 0.8} 1625`;
  });
  return [
    `<rect width="750" height="1625" fill="${down('#1c0a08', '#4a1812 30%', '#6a2a1c 62%', '#2a0e0a')}"/>`,
    `<circle cx="375" cy="640" r="460" fill="${round('#ffd38aaa', '#e0834a55 45%', '#e0834a00')}"/>`,
    `<circle cx="375" cy="640" r="236" fill="none" stroke="#e7b65a" stroke-width="6" opacity=".55"/><circle cx="375" cy="640" r="214" fill="none" stroke="#e7b65a" stroke-width="1.6" opacity=".5"/>`,
    `<rect y="1180" width="750" height="445" fill="${down('#8a4a2c', '#3a1810', '#1a0a08')}"/>`,
    `<path d="${planks.join('')}" stroke="#1f0c08" stroke-width="2.4" opacity=".6"/>`,
    `<ellipse cx="375" cy="1240" rx="330" ry="74" fill="${round('#ffdf9ccc', '#ffdf9c00')}"/>`,
    pillar(60, 70),
    pillar(690, 70),
    `<rect width="750" height="96" fill="${down('#1a0806', '#5a1a12')}"/><rect y="92" width="750" height="8" fill="#d8a347"/>`,
    [170, 580].map((x) => `<g transform="translate(${x} 98)">${lantern(86)}</g>`).join(''),
    `<rect width="750" height="1625" fill="${round('#00000000 60%', '#00000077')}"/>`,
  ].join('');
}

/** The altar in the night from which heroes answer a call. */
export function summoning(): string {
  // The ground starts 20 above foot to cover the lower edge of the ridge, and the altar's origin
  // lies 110 below it, at y = 1170. The beam of light and the mist have fixed heights and do not
  // follow a change of foot.
  const [width, foot] = [750, 1060];
  const haze = '#7f74b0';
  const far = { width, foot, color: '#2c2a5a', haze, peak: 150 };
  return [
    `<rect width="${width}" height="1625" fill="${down('#0c0d24', '#27265a 30%', '#6a5aa0 58%', '#c79ac0 66%')}"/>`,
    `<path d="M330 980L200 0H550L420 980Z" fill="${down('#fff3c000', '#ffeeb0aa 60%', '#ffffff')}" filter="${blur(12)}"/>`,
    ridge({ ...far, seed: 61, top: 560, steep: 0.9 }),
    mist(width, 960, 90, '#d9c0e6', 0.7, 4),
    `<rect y="${foot - 20}" width="${width}" height="600" fill="${down('#6f6496', '#2a2450 40%', '#120f28')}"/>`,
    `<ellipse cx="375" cy="${foot + 60}" rx="420" ry="110" fill="${round('#ffe9b0cc', '#ffe9b000')}"/>`,
    `<g transform="translate(375 ${foot + 110}) scale(2.3)">${landmarks.imgSummon()}</g>`,
    `<rect width="${width}" height="1625" fill="${round('#0c0d2400 60%', '#0c0d24aa')}"/>`,
  ].join('');
}

/**
 * The first sky colour and the light must be six-digit hex colours, because campViews() appends
 * two digits of alpha to them, as in #ffb25a with cc.
 */
interface CampView {
  name: string;
  sky: [string, string, string];
  mountain: string;
  /** Sparks, drops, leaves or stars in the air. */
  light: string;
  steep: number;
}

/**
 * The position in this list feeds the seeds in campViews(), so a new entry belongs at the end; one
 * put in earlier redraws the lands after it.
 */
const campLands: CampView[] = [
  {
    name: 'huo',
    sky: ['#3a1014', '#a8381f', '#f2a04a'],
    mountain: '#4a1a1a',
    light: '#ffb25a',
    steep: 0.9,
  },
  {
    name: 'shui',
    sky: ['#123a5c', '#3f86a8', '#bfe3e0'],
    mountain: '#2a5a74',
    light: '#dff6ff',
    steep: 0.3,
  },
  {
    name: 'feng',
    sky: ['#2f6a66', '#7fb08a', '#e6edc0'],
    mountain: '#3f7058',
    light: '#eaf7b0',
    steep: 0.5,
  },
  {
    name: 'lei',
    sky: ['#1f1a44', '#5a4a92', '#c3a6e0'],
    mountain: '#332a5c',
    light: '#f3e2ff',
    steep: 1,
  },
  {
    name: 'yin',
    sky: ['#0f1226', '#2f355c', '#8a8fb8'],
    mountain: '#1f2440',
    light: '#cfd6ff',
    steep: 0.7,
  },
  {
    name: 'yang',
    sky: ['#b5702f', '#eab04c', '#fff0c0'],
    mountain: '#b07f45',
    light: '#fffbe0',
    steep: 0.6,
  },
];

/** Behind heroes: one land for each camp. */
export function campViews(): Picture[] {
  const width = 750;
  return campLands.map(({ name, sky, mountain, light, steep }, index) => {
    // The gradient reaches this colour at 75% of 1000, y = 750, close to the far ridge's foot at
    // 760, so land and sky meet in one tone.
    const haze = sky[2];
    const random = randomFrom(index + 3);
    // A spark takes four random numbers in a fixed order: radius, x, y, opacity. One more or fewer
    // would shift the sparks that follow. Radii run from 1 to 5, opacity from 0.2 to 0.9.
    const sparks = Array.from({ length: 60 }, () => {
      const r = 1 + random() * 4;
      return `<circle cx="${(random() * width).toFixed()}" cy="${(random() * 900).toFixed()}" r="${r.toFixed(1)}" opacity="${(0.2 + random() * 0.7).toFixed(2)}"/>`;
    });
    return picture(
      `bg_${name}.jpg`,
      width,
      1000,
      `<rect width="750" height="1000" fill="${down(sky[0], `${sky[1]} 45%`, `${sky[2]} 75%`)}"/>` +
        sun(375, 330, 70, light, light) +
        ridge({
          seed: index * 7 + 5,
          width,
          top: 300,
          foot: 760,
          color: mountain,
          haze,
          peak: 170,
          steep,
        }) +
        mist(width, 700, 90, haze, 0.8, index + 2) +
        ridge({
          seed: index * 5 + 9,
          width,
          top: 520,
          foot: 860,
          color: mountain,
          haze,
          peak: 140,
          steep,
        }) +
        `<ellipse cx="375" cy="850" rx="330" ry="66" fill="${round(`${light}cc`, `${light}00`)}"/>` +
        `<rect y="780" width="750" height="220" fill="${down(`${sky[0]}00`, `${sky[0]}cc`)}"/>` +
        `<g fill="${light}" filter="${blur(0.6)}">${sparks.join('')}</g>`,
    );
  });
}
