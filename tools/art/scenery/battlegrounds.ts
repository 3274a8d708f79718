/*
 * Paints the battle backgrounds as SVG text, one function for each number, and wraps them as
 * pictures named after that number. Every scene is a list of fragments joined in painting order,
 * so what comes later covers what comes earlier: backdrop first, then hills or buildings, then the
 * field, and the spotlight at or near the end. Positions hang on the shared horizon, middle, width
 * and height. Random parts come from seeded generators, which keeps a scene the same from run to
 * run as long as the order of draws stays the same.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { across, blur, down, round } from '../paint';
import { randomFrom } from '../random';
import { building, lantern, type Style } from './buildings';
import { farLands } from './farLands';
import { foreground, grass, paving, plain, spotlight, stones } from './field';
import { at, crystals, height, horizon, lights, middle, range, sky, width } from './ground';
import { birds, mist, sun, water, waterfall } from './land';
import { landmarks } from './landmarks';
import { bough, pine, tree } from './plants';

/** The grounds of battles by their numbers in the table of instances. */
const lands: Record<number, () => string> = {
  101: countryRoad,
  102: mountainFort,
  103: mistyValley,
  104: crystalCave,
  105: arenaCourt,
  106: towerTop,
  ...farLands,
};

/**
 * Calls every scene at once and returns finished pictures in ascending order of number, because
 * integer keys are listed that way. The scenes read styles declared further down as constants, so
 * this may run only after the module has loaded.
 */
export function battlegrounds(): Picture[] {
  return Object.entries(lands).map(([id, draw]) =>
    picture(`${id}/${id}.jpg`, width, height, draw()),
  );
}

const farm: Style = {
  tiles: '#6a7a78',
  wood: '#8a5a3c',
  wall: '#e6d2a6',
  trim: '#b98a4a',
  light: '',
  base: 6,
};

/** Fields before the town, an old temple on the hill. */
function countryRoad(): string {
  // One haze colour goes into both ranges and both mists, which ties the distance together; change
  // it here and not in a single layer.
  const haze = '#f6e3b4';
  const ground = {
    seed: 11,
    top: horizon,
    bottom: height,
    far: '#c3c482',
    near: '#6f8a4c',
    patch: '#dcd79a',
  };
  // The field is painted before the house and trees, so their feet stay visible on it. The road
  // then runs over all of these, and the bough comes last because it is nearest.
  return [
    sky('#5f9fae', '#a9c9b4 40%', '#f3d99c 72%', '#fbe9be'),
    sun(210, 330, 38, '#fffbe6', '#ffe7a6'),
    range(12, 250, '#8fa79a', haze, 190, 0.2),
    mist(width, 470, 60, haze, 0.8, 4),
    range(27, 370, '#6f9078', haze, 170, 0.4),
    birds(380, 300, 5, 11, '#4a5a58'),
    mist(width, 545, 40, haze, 0.8, 9),
    plain(ground, 22),
    at(590, horizon + 12, building([{ width: 120, height: 40, eaves: 26, roof: 40 }], farm), 0.8),
    at(700, horizon + 22, tree(110, '#8fae5a', '#6b4a30', 4)),
    at(492, horizon + 16, tree(80, '#9fb765', '#6b4a30', 7)),
    at(60, horizon + 24, tree(150, '#7fa052', '#6b4a30', 2)),
    at(146, horizon + 14, pine(100, '#5a7f56', '#5b3b26', 6)),
    road(),
    grass(ground, 150, '#5f8240'),
    stones(ground, 26, '#a8a08a'),
    foreground('#7d8a66', 3),
    spotlight(middle, '#fff3c4', '#22301a'),
    at(-20, 230, bough(300, '#f7c3cf', '#4a2f24', 4)),
  ].join('');
}

function road(): string {
  // The outline is 40 wide at the top, from 520 to 560, and 460 wide at the bottom, from 180 to
  // 640. This widening is what makes the road recede.
  const way =
    'M520 572C470 590 560 612 500 650C420 700 250 760 200 880C140 1040 260 1240 180 1625H640C700 1280 560 1060 560 900C560 780 640 700 600 640C570 600 560 590 560 572Z';
  // The strong blur melts the edge of the road into the field; the two ruts get a weaker one and
  // stay readable.
  return (
    `<path d="${way}" fill="${down('#efdfae', '#d9c08a 40%', '#b3966a')}" opacity=".8" filter="${blur(5)}"/>` +
    `<g fill="none" stroke="#a98c5c" stroke-width="5" opacity=".35" filter="${blur(1.6)}"><path d="M300 800C230 940 330 1200 290 1625M470 800C460 960 580 1200 520 1625"/></g>`
  );
}

const palisade: Style = {
  tiles: '#5a4a3c',
  wood: '#6a4630',
  wall: '#a98a5e',
  trim: '#8a3a2a',
  light: '#ffb85a',
  base: 0,
};

/** A robbers' fort between pillars of rock. */
function mountainFort(): string {
  const haze = '#eac58c';
  const ground = {
    seed: 23,
    top: horizon,
    bottom: height,
    far: '#cdaa76',
    near: '#80603f',
    patch: '#e0c08c',
  };
  // The 38 stakes stand 20 apart and are 18 wide, so they run from 0 to 758 and leave no hole at
  // the right edge of the 750 units that the rails cross.
  const stakes = Array.from({ length: 38 }, (_, i) => {
    // The heights repeat after five stakes, 62, 68, 74, 65, 71, which looks uneven without a
    // random generator.
    const [x, h] = [i * 20, 62 + ((i * 7) % 5) * 3];
    // The point rises 14 above the two shoulders, and the foot reaches 14 below the horizon, where
    // the field painted later can cover it.
    return `M${x} ${horizon + 14}V${horizon + 8 - h}L${x + 9} ${horizon - 6 - h}L${x + 18} ${horizon + 8 - h}V${horizon + 14}Z`;
  });
  // Towers come before the stakes, which hide their feet; rails, gatehouse and lanterns follow on
  // top. Unlike on the country road, the field is painted after the buildings.
  return [
    sky('#6f6a6e', '#b58a6c 38%', '#e8b076 70%', '#f3cf98'),
    sun(540, 300, 34, '#fff0cc', '#ffd08a'),
    range(41, 160, '#a5806a', haze, 130, 1),
    mist(width, 440, 70, haze, 0.7, 2),
    range(36, 280, '#7d5d4c', haze, 150, 0.9),
    mist(width, 530, 40, haze, 0.7, 6),
    at(130, horizon, building(watchtower, palisade)),
    at(620, horizon, building(watchtower, palisade), 0.86),
    `<path d="${stakes.join('')}" fill="${down('#a47a4e', '#5c3f2a')}" stroke="#2b1712" stroke-width="2"/>`,
    `<path d="M0 ${horizon - 26}H750M0 ${horizon - 4}H750" stroke="#3f2a1c" stroke-width="6"/>`,
    at(
      376,
      horizon + 16,
      building([{ width: 130, height: 66, eaves: 30, roof: 40 }], palisade),
      0.9,
    ),
    [250, 500].map((x) => at(x, horizon - 70, lantern(28))).join(''),
    plain(ground),
    stones(ground, 90, '#a08460'),
    grass(ground, 40, '#8f8a4c'),
    foreground('#8a6a4c', 8),
    spotlight(middle, '#ffe6b0', '#2f1c10'),
    at(770, 250, pine(250, '#3f5a44', '#3b281c', 3), -1, 1),
  ].join('');
}

/**
 * Storeys are listed from the bottom up. The upper one is wider than the shaft, 62 against 54, and
 * the shaft's roof is only 8 high, so the top reads as a lookout platform.
 */
const watchtower = [
  { width: 54, height: 120, eaves: 4, roof: 8 },
  { width: 62, height: 34, eaves: 22, roof: 34 },
];

/** The shore of a lake under waterfalls. */
function mistyValley(): string {
  const haze = '#d3e8dc';
  // The field begins 60 below the horizon here, while the lake is given the band from the horizon
  // to 110 below it. The field is painted later and so lies over the lower part of the water as
  // its shore.
  const ground = {
    seed: 31,
    top: horizon + 60,
    bottom: height,
    far: '#b7c9b4',
    near: '#55766c',
    patch: '#d5e2cc',
  };
  return [
    sky('#4d7f8c', '#86b3b0 40%', '#c4ddcf 75%', '#e2efdf'),
    sun(400, 290, 36, '#fbfff2', '#eafbe2'),
    range(52, 130, '#8db0aa', haze, 140, 1),
    mist(width, 400, 80, haze, 0.8, 3),
    range(61, 260, '#5f8d86', haze, 150, 0.9),
    waterfall(196, 330, horizon, 20, 4),
    waterfall(560, 380, horizon, 15, 7),
    mist(width, 530, 50, haze, 0.9, 8),
    water(width, horizon, horizon + 110, '#bfdcd2', '#6fa3a0', '#f6fff6', 400, 6),
    at(130, horizon + 40, pine(170, '#44705e', '#3f3228', 5)),
    at(640, horizon + 40, tree(110, '#7fae86', '#5b4634', 8)),
    plain(ground, 34),
    stones(ground, 110, '#9cab9c'),
    grass(ground, 60, '#5f9070'),
    foreground('#5f7f78', 5),
    spotlight(middle, '#f2fff0', '#12302f'),
  ].join('');
}

/** Under the earth, among crystals that shine. */
function crystalCave(): string {
  // Clusters and teeth share this one generator. The clusters take three draws each before the
  // teeth take two each, so one more draw in a cluster moves everything after it.
  const random = randomFrom(8);
  const ground = {
    seed: 43,
    top: horizon,
    bottom: height,
    far: '#5f5a8c',
    near: '#2c2c4e',
    patch: '#8a7fc0',
  };
  const colors = ['#7fe0ea', '#b58cf0', '#f09ad0', '#8fb4ff'];
  const clusters = Array.from({ length: 13 }, (_, i) => {
    // Odd clusters fall between 30 and 250 and even ones between 500 and 720, for draws from 0 to
    // 1. The middle stays free.
    const x = i % 2 ? 30 + random() * 220 : 720 - random() * 220;
    const size = 0.9 + random() * 1.1;
    // Clusters 0, 3, 6, 9 and 12 get a negative horizontal size with a positive vertical one, so
    // that repeated shapes look less alike.
    return at(x, horizon + 2 + random() * 20, crystals(colors[i % 4]!), i % 3 ? size : -size, size);
  });
  const teeth = Array.from({ length: 15 }, (_, i) => {
    // Each tooth is 92 wide at the ceiling and they stand about 54 apart, so neighbours overlap
    // even when the random shift of up to 16 pulls them away from each other.
    const x = i * 54 - 10 + random() * 16;
    // The reach grows with the distance from tooth 7: it starts at 150 there and at 304 for tooth
    // 0, plus up to 70. The result is a vault that is open in the middle.
    const reach = 150 + Math.abs(i - 7) * 22 + random() * 70;
    return `<path d="M${x - 46} 0L${x} ${reach.toFixed()}L${x + 46} 0Z"/>`;
  });
  // A gradient wall takes the place of the sky. It ends 40 below the horizon, so no gap can show
  // where the field begins.
  return [
    `<rect width="${width}" height="${horizon + 40}" fill="${down('#14122a', '#2b2850 40%', '#5a528c 80%', '#8478b4')}"/>`,
    `<ellipse cx="375" cy="${horizon - 70}" rx="250" ry="190" fill="${round('#c9f2ffcc', '#9fc4f055 45%', '#9fc4f000')}"/>`,
    range(73, 250, '#4a4478', '#8478b4', 120, 1),
    `<g fill="${down('#0f0d20', '#2e2a52')}" stroke="#0b0a18" stroke-width="3">${teeth.join('')}</g>`,
    clusters.join(''),
    plain(ground, 24),
    stones(ground, 70, '#6c669c'),
    foreground('#4a4478', 11),
    at(80, 1190, crystals('#7fe0ea'), 1.6),
    at(690, 1270, crystals('#b58cf0'), -1.8, 1.8),
    lights(8, 50, '#d9f4ff'),
    spotlight(middle, '#bfe4ff', '#0a0818'),
  ].join('');
}

/** The paved court before the arena, with flags and drums. */
/** Where the contests are fought, between drums and red pillars. */
export function arenaCourt(): string {
  const haze = '#fbdca4';
  const ground = {
    seed: 51,
    top: horizon,
    bottom: height,
    far: '#dcc39a',
    near: '#9a7654',
    patch: '',
  };
  // Pillars and lanterns stand at 40 and 710, both 335 from the centre line at 375. Each lantern
  // is joined after its pillar and hangs in front of it. The rings follow the paving because they
  // are painted on the floor.
  return [
    sky('#4f7f94', '#c99a7a 45%', '#f2b56c 75%', '#fbdca4'),
    sun(375, 330, 52, '#fff6d6', '#ffdb94'),
    range(82, 270, '#a58a80', haze, 180, 0.7),
    mist(width, 500, 60, haze, 0.8, 5),
    at(375, horizon + 6, landmarks.imgArena(), 1.15),
    [40, 710]
      .map((x) => at(x, horizon + 20, pillar('#c8452f'), 1.2) + at(x, horizon - 170, lantern(40)))
      .join(''),
    plain(ground),
    paving(horizon, height, 4, '#b3926a'),
    `<ellipse cx="375" cy="${middle}" rx="330" ry="196" fill="none" stroke="#a8382a" stroke-width="9" opacity=".35"/><ellipse cx="375" cy="${middle}" rx="308" ry="180" fill="none" stroke="#a8382a" stroke-width="3" opacity=".35"/>`,
    atBothSides('drum', '#c8452f'),
    spotlight(middle, '#fff0c8', '#3a1a10'),
  ].join('');
}

/**
 * Stands on (0, 0) and rises to -204, so the caller's y is the floor. Only the shaft takes the
 * given colour; its light and dark edges and the gold ends are fixed.
 */
function pillar(color: string): string {
  return (
    `<path d="M-14 0V-190H14V0Z" fill="${across('#f08a6a', color, '#5a1a12')}" stroke="#2b1712" stroke-width="2.4"/>` +
    '<path d="M-22 0V-16H22V0ZM-20-190V-204H20V-190Z" fill="#d8a347" stroke="#2b1712" stroke-width="2.2"/>'
  );
}

/** Something large at both sides, nearest to the viewer. */
function atBothSides(sign: string, color: string): string {
  const one = `<ellipse cy="-6" rx="96" ry="16" fill="#000000" opacity=".35" filter="${blur(4)}"/>${relief(sign, -90, -172, 180, color)}`;
  // Both copies stand 285 from the centre line at 375; the right one is mirrored by its negative
  // horizontal scale.
  return at(90, 1330, one) + at(660, 1330, one, -1, 1);
}

/** High over the clouds, by moonlight. */
function towerTop(): string {
  const haze = '#8f9cc8';
  const ground = {
    seed: 63,
    top: horizon,
    bottom: height,
    far: '#8c90b4',
    near: '#40456c',
    patch: '',
  };
  const stars = randomFrom(4);
  const sparks = Array.from({ length: 90 }, () => {
    // Three draws for each star, in the order x, y, radius. Stars stay above y 470, with radii
    // from 0.8 to 2.4.
    const [x, y, r] = [stars() * width, stars() * 470, 0.8 + stars() * 1.6];
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${r.toFixed(1)}"/>`;
  });
  // The 16 posts run from 0 to 750 in steps of 50, from 12 below the horizon to 40 above it, just
  // over the upper rail at 36.
  const posts = Array.from({ length: 16 }, (_, i) => `M${i * 50} ${horizon + 12}v-52`).join('');
  // Posts and rails are each stroked twice, dark and then 4 units narrower in red, which leaves an
  // outline of 2 on either side. The third mist follows the distant building in order to veil its
  // foot.
  return [
    sky('#12193a', '#2c3766 45%', '#5f6ca4 75%', '#a3acd4'),
    `<g fill="#f2f4ff" opacity=".8">${sparks.join('')}</g>`,
    sun(520, 290, 62, '#fbfbf0', '#cfd8ff'),
    range(93, 330, '#4a5588', haze, 120, 1),
    mist(width, 470, 90, '#b9c2e6', 0.85, 3),
    mist(width, 530, 60, '#d9dff6', 0.85, 7),
    at(150, horizon - 20, landmarks.imgPractice(), 0.7),
    mist(width, 556, 36, '#d9dff6', 0.8, 11),
    `<path d="${posts}" stroke="#1c1a30" stroke-width="13"/><path d="${posts}" stroke="#a8503c" stroke-width="9"/>`,
    `<path d="M0 ${horizon - 36}H750M0 ${horizon - 14}H750" stroke="#1c1a30" stroke-width="11"/><path d="M0 ${horizon - 36}H750M0 ${horizon - 14}H750" stroke="#b5604a" stroke-width="7"/>`,
    plain(ground),
    paving(horizon, height, 3, '#6a6f98'),
    wheel(),
    atBothSides('cauldron', '#8f94bc'),
    lights(5, 40, '#dfe6ff'),
    spotlight(middle, '#dfe6ff', '#0c1026'),
  ].join('');
}

/** The eight signs in a ring on the floor. */
function wheel(): string {
  const signs = Array.from({ length: 8 }, (_, i) => {
    const bars = [0, 1, 2].map((line) => {
      const y = -250 - line * 18;
      // The bits of the sign's number choose the bars: 1 gives a whole line, 0 one with a gap of
      // 12. Sign 5 is binary 101, so its inner and outer bars are whole and the middle one is
      // broken.
      return (i >> line) & 1 ? `M-34 ${y}H34` : `M-34 ${y}H-6M6 ${y}H34`;
    });
    // All signs are built at the top of the ring and then turned about its centre; sign 5 lands at
    // 225 degrees.
    return `<path d="${bars.join('')}" transform="rotate(${i * 45})" stroke-width="9"/>`;
  });
  // Everything is drawn as true circles round (0, 0), then flattened to 58 percent and moved to
  // the middle of the floor. The outer radius of 312 becomes about 181 upwards, which lays the
  // wheel flat.
  return (
    `<g transform="translate(375 ${middle}) scale(1 .58)" fill="none" stroke="#e3d6a4" opacity=".34">` +
    `<circle r="312" stroke-width="7"/><circle r="230" stroke-width="4"/>${signs.join('')}` +
    '<path d="M0-110A110 110 0 0 1 0 110A55 55 0 0 1 0 0A55 55 0 0 0 0-110Z" fill="#e3d6a4"/><circle r="110" stroke-width="6"/></g>'
  );
}
