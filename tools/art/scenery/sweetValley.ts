/*
 * Builds a valley of oversized food as one SVG string, from the sky down to the viewer's feet. The
 * constant horizon sets where the ridges end and where meadow, mist and flowers begin. Small
 * drawings such as steamer and mushroom stand on their own (0, 0) and are then put in place with
 * at. Strings further down the list cover those above them, which is why the objects follow the
 * meadow, the brook and the flowers.
 */
import { blur, down, fibre, round } from '../paint';
import { randomFrom } from '../random';
import { at, height, lights, width } from './ground';
import { birds, mist, ridge, sun } from './land';
import { flower, tree } from './plants';

/** Where the mountains end and the meadow begins. */
const horizon = 330;

/**
 * Used for the lower end of the sky, the ridges and the mist, so that they melt into each other.
 */
const haze = '#fbd9d0';

/** A bamboo steamer with buns, as large as a hut. */
function steamer(size: number): string {
  // Here y is the foot of the bun; the second path is the fold on its crown.
  const bun = (x: number, y: number) =>
    `<path d="M${x - 26} ${y}C${x - 28} ${y - 34} ${x + 28} ${y - 34} ${x + 26} ${y}Z" fill="${down('#fffaf0', '#f0dcc0')}" stroke="#a87a52" stroke-width="2"/>` +
    `<path d="M${x - 8} ${y - 24}Q${x} ${y - 32} ${x + 8} ${y - 24}M${x} ${y - 28}V${y - 16}" fill="none" stroke="#c09a70" stroke-width="2"/>`;
  // Here y is the upper edge. Tiers are 30 high, so those at -60 and -30 stack without a gap and
  // end at 0, the ground.
  const tier = (y: number) =>
    `<rect x="-64" y="${y}" width="128" height="30" rx="5" fill="${down('#e8b878', '#b07a40')}" stroke="#5a3420" stroke-width="2.5"/>` +
    `<path d="M-64 ${y + 10}H64M-64 ${y + 21}H64" stroke="#7a4c28" stroke-width="1.6" opacity=".7"/>`;
  const steam = [-30, 4, 34]
    .map(
      (x) =>
        `<path d="M${x} -86C${x - 22} -118 ${x + 24} -130 ${x} -168" fill="none" stroke="#ffffff" stroke-width="13" stroke-linecap="round" opacity=".55" filter="${blur(6)}"/>`,
    )
    .join('');
  // Steam lies behind everything. The buns come before the tiers, whose upper edge at -60 hides
  // their feet at -56 and -52.
  return `<g transform="scale(${size})">${steam}${bun(-38, -56)}${bun(38, -56)}${bun(0, -52)}${tier(-60)}${tier(-30)}</g>`;
}

function mushroom(size: number, color: string): string {
  // The stem reaches up to -40 and the cap, painted after it, comes down to -36 at its rim, so no
  // gap opens between them.
  return (
    `<g transform="scale(${size})"><path d="M-9 0C-4 -20 -6 -30 -8 -40H8C6 -30 4 -20 9 0Z" fill="${down('#fff6e4', '#dcc0a0')}" stroke="#5a3430" stroke-width="2"/>` +
    `<path d="M-38 -36C-36 -84 36 -84 38 -36C20 -28 -20 -28 -38 -36Z" fill="${down('#ffffff88', color, '#6a2438')}" stroke="#4a1c2c" stroke-width="2.4"/>` +
    `<g fill="#fff4e0" opacity=".9"><circle cx="-16" cy="-54" r="6"/><circle cx="12" cy="-62" r="7"/><circle cx="22" cy="-44" r="4.5"/></g></g>`
  );
}

/** A brook of syrup that winds through the meadow. */
function brook(): string {
  // The bed starts at y 330, the value of horizon, written out in the path. If horizon moves, this
  // path has to be changed by hand.
  const bed =
    'M470 330C380 420 640 520 520 640C420 740 240 760 300 900C350 1010 560 1060 500 1200C450 1320 280 1400 330 1625H520C480 1430 620 1330 660 1200C710 1040 490 990 430 890C380 800 560 780 650 650C740 520 470 430 510 330Z';
  // The same outline is used twice, filled and then stroked as a bright edge.
  return (
    `<path d="${bed}" fill="${down('#ffe9b8', '#f6c478 30%', '#e89a5a')}" opacity=".75" filter="${blur(2)}"/>` +
    `<path d="${bed}" fill="none" stroke="#fff4d8" stroke-width="5" opacity=".55" filter="${blur(2)}"/>`
  );
}

function flowers(): string {
  const random = randomFrom(11);
  const colors = ['#ff9ab8', '#ffe08a', '#ffffff', '#d8a8ff'];
  return Array.from({ length: 130 }, (_, i) => {
    // One draw settles both place and size, so that near flowers are the large ones: depth 0 gives
    // y 370 and size 4, and depth close to 1 gives nearly height - 20 and size 11.
    const depth = random();
    const y = horizon + 40 + depth * (height - horizon - 60);
    return flower(random() * width, y, 4 + 7 * depth, colors[i % colors.length]!, random() * 70);
  }).join('');
}

/** A valley in which food grows: behind the floors of the dreamland. */
export function sweetValley(): string {
  // The ridges reach 60 units below the horizon, and the meadow painted later covers their feet.
  const range = (seed: number, top: number, color: string) =>
    ridge({ seed, width, top, foot: horizon + 60, color, haze, peak: 170, steep: 0.2 });
  // The sky is 90 units taller than the horizon, so the meadow overlaps it, and a strip of mist
  // softens the line where they meet.
  return [
    `<rect width="${width}" height="${horizon + 90}" fill="${down('#7a6ac0', '#d898c8 50%', haze)}"/>`,
    sun(560, 150, 44, '#fff6dc', '#ffe0b0'),
    range(3, 90, '#9a78b8'),
    mist(width, 270, 60, haze, 0.8, 4),
    range(8, 190, '#b07aa0'),
    birds(180, 130, 5, 9, '#5a3a68'),
    `<rect y="${horizon}" width="${width}" height="${height - horizon}" fill="${down('#b8d08a', '#86b876 22%', '#5f9c72 60%', '#3f7466')}" filter="${fibre(34, 12, 0.2, 5)}"/>`,
    mist(width, horizon + 8, 50, haze, 0.95, 6),
    brook(),
    flowers(),
    at(70, 400, steamer(0.9)),
    at(680, 420, tree(150, '#e88ab0', '#6a4438', 3)),
    at(640, 470, mushroom(0.9, '#e8607a')),
    at(20, 900, tree(170, '#f0a0c0', '#6a4438', 5)),
    at(738, 960, mushroom(1.5, '#f0944a')),
    at(716, 1010, mushroom(0.8, '#e8607a')),
    lights(9, 60, '#fff2c0'),
    `<rect width="${width}" height="${height}" fill="${round('#00000000 55%', '#1c0c2466')}"/>`,
  ].join('');
}
