/*
 * Holds seven battle grounds that share one recipe. Each scene function only supplies colours, a
 * seed and its own fragments; the shared function stacks them between sky and spotlight in a fixed
 * order and returns the SVG text. The table at the end exposes the functions by number, and
 * nothing is drawn until one is called. Styles and storey lists may therefore stand below the
 * functions that use them.
 */
import { blur, down } from '../paint';
import { randomFrom } from '../random';
import { building, lantern, type Style } from './buildings';
import { foreground, grass, paving, plain, spotlight, stones } from './field';
import { at, crystals, height, horizon, lights, middle, range, sky, width } from './ground';
import { birds, mist, sun, water, waterfall } from './land';
import { bough, pine, tree } from './plants';

interface Land {
  /**
   * Feeds both ranges, both mists, the field and the foreground, partly with an offset. Changing
   * it reshapes all of them together.
   */
  seed: number;
  sky: string[];
  /** Of the far mountains and of the near ones; the haze lies between them. */
  ranges: [far: string, near: string];
  haze: string;
  /** How jagged the mountains are. */
  steep: number;
  ground: { far: string; near: string; patch: string };
  stones: string;
  light: [bright: string, dark: string];
  /** What stands behind the field, and what is seen before it. */
  behind: string[];
  /**
   * Painted after the field and its stones, so these fragments lie on the ground or hang in front
   * of it.
   */
  before: string[];
}

/** The grounds of the later chapters: mountains, a field and what is special to each. */
function land({ seed, haze, steep, ranges: [far, near], light: [bright, dark], ...one }: Land) {
  const ground = { seed, top: horizon, bottom: height, ...one.ground };
  // The first entry of what stands behind is special: it goes between the sky and the mountains,
  // which can hide it. The remaining entries follow the mountains and both mists, but the field is
  // painted over their feet.
  return [
    sky(...one.sky),
    one.behind[0],
    range(seed, 200, far, haze, 150, steep),
    mist(width, 440, 70, haze, 0.7, seed),
    range(seed + 9, 320, near, haze, 150, steep),
    mist(width, 535, 45, haze, 0.8, seed + 3),
    ...one.behind.slice(1),
    plain(ground, 26),
    stones(ground, 70, one.stones),
    ...one.before,
    foreground(near, seed),
    spotlight(middle, bright, dark),
  ].join('');
}

/** A hot waste of red rock, with fire in its cracks. */
function redWaste(): string {
  // The sun takes the first place and can sink behind the ranges, while the dead tree stands in
  // front of them. The cracks belong to the later group because the field would cover them.
  return land({
    seed: 57,
    steep: 1.1,
    haze: '#f0a268',
    stones: '#8a4a36',
    sky: ['#5a2a30', '#a8483a 40%', '#e88a4a 74%', '#f8c07a'],
    ranges: ['#9c4a3c', '#6a2c2a'],
    ground: { far: '#c47a50', near: '#6a3428', patch: '#e0a068' },
    light: ['#ffd08a', '#2a0c0a'],
    behind: [
      sun(560, 300, 46, '#fff0c0', '#ff9a4a'),
      at(150, horizon + 10, deadTree('#4a201c'), 1.1),
    ],
    before: [cracks('#ffb04a'), lights(5, 60, '#ffc070')],
  });
}

/** Snow under a pale sun. */
function snowRidge(): string {
  // The sun is listed first so that it stays behind the mountains. The pines get different seeds
  // and sizes, two at the left and a taller one at the right.
  return land({
    seed: 63,
    steep: 1.1,
    haze: '#eaf2f8',
    stones: '#9fb4c6',
    sky: ['#6f93b4', '#a9c6dc 42%', '#dbe9f2 76%', '#f4f9fc'],
    ranges: ['#a8c2d6', '#7d9db8'],
    ground: { far: '#f2f7fb', near: '#9fbad0', patch: '#ffffff' },
    light: ['#ffffff', '#16304a'],
    behind: [
      sun(220, 290, 34, '#ffffff', '#eaf6ff'),
      at(90, horizon + 16, pine(170, '#7fa0ae', '#4a4a52', 5)),
      at(170, horizon + 10, pine(110, '#8fb0bc', '#4a4a52', 8)),
      at(660, horizon + 18, pine(190, '#7698a8', '#4a4a52', 3)),
    ],
    before: [lights(12, 90, '#ffffff')],
  });
}

/** Among the oldest trees, where little light comes down. */
function oldWood(): string {
  const trunks = [40, 160, 300, 470, 610, 715].map((x, i) => {
    // Half the width at the foot runs 34, 47, 40, 53, 46, 39, and the lean alternates between 8 to
    // the left and 8 to the right. The row looks grown without random draws.
    const [w, lean] = [34 + ((i * 13) % 20), (i % 2 ? 1 : -1) * 8];
    // A trunk is twice as wide at the foot as at the top edge of the picture, where only the lean
    // shifts it. The foot lies 30 below the horizon, under the field.
    return `M${x - w} ${horizon + 30}Q${x - w / 2} 300 ${x - w / 2 + lean} 0H${x + w / 2 + lean}Q${x + w / 2} 300 ${x + w} ${horizon + 30}Z`;
  });
  return land({
    seed: 71,
    steep: 0.3,
    haze: '#b9d8a0',
    stones: '#6f7f5a',
    sky: ['#1f3a30', '#3f6a4a 40%', '#8fb87a 76%', '#cfe6a8'],
    ranges: ['#5f8a62', '#3f6a4c'],
    ground: { far: '#8fae6a', near: '#38553a', patch: '#b4cc84' },
    light: ['#f0ffc8', '#0a1c12'],
    behind: [
      '',
      `<path d="${trunks.join('')}" fill="${down('#22382c', '#4a4a32')}" stroke="#14201a" stroke-width="3"/>`,
      at(230, horizon + 12, tree(100, '#6f9a52', '#4a3a28', 6)),
    ],
    before: [
      grass(
        { seed: 72, top: horizon, bottom: height, far: '', near: '', patch: '' },
        160,
        '#5f8a48',
      ),
      lights(21, 46, '#f4ffb0'),
      at(770, 210, bough(300, '#a8cc6a', '#3a3020', 6), -1, 1),
    ],
  });
}

/** A high plain under a storm. */
function thunderPlain(): string {
  // Both bolts are joined into one string, since only the first entry is painted behind the
  // mountains. As two entries, the second would strike in front of them.
  const bolts = at(170, 0, lightning(4)) + at(590, 0, lightning(9));
  return land({
    seed: 83,
    steep: 0.8,
    haze: '#b4a4d8',
    stones: '#6f648c',
    sky: ['#241f42', '#453a72 42%', '#8476b4 76%', '#c4b4e0'],
    ranges: ['#6a5c98', '#463a70'],
    ground: { far: '#8f8ab0', near: '#3c3658', patch: '#b8aed4' },
    light: ['#efe4ff', '#0e0a20'],
    behind: [bolts, at(375, horizon + 12, building(bellTower, temple), 0.9)],
    before: [lights(31, 30, '#ffeeb0')],
  });
}

const temple: Style = {
  tiles: '#4a4068',
  wood: '#6a3a3a',
  wall: '#c8b490',
  trim: '#d8a84a',
  light: '#ffd27a',
  base: 12,
};

/**
 * The upper storey is narrower than the lower roof and rises out of it. On the temple's base of 12
 * the ridge comes to 188.8 above the ground, before scaling.
 */
const bellTower = [
  { width: 150, height: 60, eaves: 34, roof: 40 },
  { width: 96, height: 46, eaves: 28, roof: 46 },
];

/** A market that opens only in moonless nights. */
function ghostMarket(): string {
  // The second and fourth stalls are a tenth smaller, so the row does not look copied.
  const stalls = [90, 270, 480, 660].map((x, i) =>
    at(
      x,
      horizon + 14,
      building([{ width: 96, height: 52, eaves: 24, roof: 34 }], stall),
      i % 2 ? 0.9 : 1,
    ),
  );
  // The lanterns at 180 and 570 hang 40 higher than the others and are pale green; the rest are
  // red.
  const lanterns = [30, 180, 375, 570, 720].map((x, i) =>
    at(x, horizon - 120 - (i % 2) * 40, lantern(30, i % 2 ? '#7fd0b0' : '#e2472f')),
  );
  return land({
    seed: 97,
    steep: 0.4,
    haze: '#5a5f84',
    stones: '#4f4a64',
    sky: ['#0e0d1c', '#1f1f38 40%', '#3a3a5c 76%', '#5c5a80'],
    ranges: ['#2c2c48', '#1d1c32'],
    ground: { far: '#6a6480', near: '#221f34', patch: '#8a84a4' },
    light: ['#ffdca0', '#06050e'],
    behind: ['', ...stalls, ...lanterns],
    before: [paving(horizon, height, 9, '#2a2640'), lights(41, 40, '#a8f0d0')],
  });
}

const stall: Style = {
  tiles: '#3a3448',
  wood: '#4a2c2c',
  wall: '#7a6450',
  trim: '#8a3a2a',
  light: '#ffb85a',
  base: 0,
};

/** The gate of heaven above the clouds. */
function cloudGate(): string {
  // The mist is listed after the gate, so it drifts across its foot. The sun comes first and
  // shines from behind the mountains, on the same centre line as the gate.
  return land({
    seed: 101,
    steep: 0.6,
    haze: '#fff4da',
    stones: '#d8c8a4',
    sky: ['#5f9fd0', '#a4d0ea 40%', '#fbe6bc 76%', '#fff6e0'],
    ranges: ['#c4d8e4', '#e6dcc4'],
    ground: { far: '#fff8e4', near: '#c4b088', patch: '#ffffff' },
    light: ['#fffbe6', '#4a3a1c'],
    behind: [
      sun(375, 260, 60, '#ffffff', '#ffe9a4'),
      at(375, horizon + 14, building(heavenGate, palace), 1.1),
      mist(width, horizon + 6, 50, '#ffffff', 0.9, 4),
    ],
    before: [paving(horizon, height, 8, '#cbb78c'), birds(130, 330, 4, 12, '#8a7a5a')],
  });
}

const palace: Style = {
  tiles: '#d8a43a',
  wood: '#b8402e',
  wall: '#fff6dc',
  trim: '#f0c850',
  light: '#fff0b0',
  base: 20,
};

/**
 * At 230 the lower walls get five bays of 46, so the door in the middle is wider than on any other
 * building here.
 */
const heavenGate = [
  { width: 230, height: 84, eaves: 44, roof: 44 },
  { width: 130, height: 40, eaves: 34, roof: 50 },
];

/** The bottom of the sea, into which all waters fall. */
function abyss(): string {
  // Crystal shapes serve as corals, at 1.1 and 1.5 in turn. Colours are picked by position, so a
  // further coral needs a further colour.
  const corals = [50, 150, 610, 700].map((x, i) =>
    at(
      x,
      horizon + 16,
      crystals(['#f08aa0', '#5fd0d8', '#8fe0c0', '#c890f0'][i]!),
      1.1 + (i % 2) * 0.4,
    ),
  );
  // The waterfall and the pool are not in the first place, so they fall in front of the mountains.
  // The corals follow the pool and stand before it.
  return land({
    seed: 113,
    steep: 1,
    haze: '#5fb0c0',
    stones: '#3f7a86',
    sky: ['#04141f', '#0c3346 40%', '#1f6a80 76%', '#4fa8b8'],
    ranges: ['#1f5a6e', '#123c50'],
    ground: { far: '#4f94a0', near: '#0f3040', patch: '#7cc4c8' },
    light: ['#c8fff8', '#020c14'],
    behind: [
      '',
      waterfall(375, 0, horizon, 34, 5),
      water(width, horizon - 10, horizon + 30, '#7fd0d8', '#2f7f90', '#eaffff', 400, 6),
      ...corals,
    ],
    before: [lights(51, 70, '#b0fff0')],
  });
}

/**
 * One stroked path for trunk and branches, rooted at (0, 0) and up to 164 high; the caller's y is
 * the ground.
 */
function deadTree(color: string): string {
  return `<path d="M0 0C6 -60 -4 -90 2 -150M0 -80C24 -96 34 -120 40 -146M-1 -104C-22 -116 -34 -136 -38 -164M22 -100L44 -108" fill="none" stroke="${color}" stroke-width="9" stroke-linecap="round"/>`;
}

/** From the clouds to the mountains, with branches. */
function lightning(seed: number): string {
  const random = randomFrom(seed);
  // Changes its own x and y, so every step goes on from the last. A step moves up to 30 sideways
  // and 18 to 44 down; two draws of 0.5 from (0, 0) give "L0 31".
  const way = (x: number, y: number, steps: number): string =>
    Array.from({ length: steps }, () => {
      x += random() * 60 - 30;
      y += 18 + random() * 26;
      return `L${x.toFixed()} ${y.toFixed()}`;
    }).join('');
  // The main bolt draws first, then the two branches, all from one generator. More steps in the
  // bolt would therefore reshape the branches too. Thirteen steps reach between 234 and 572 down.
  const path = `<path d="M0 0${way(0, 0, 13)}M-8 120${way(-8, 120, 4)}M10 220${way(10, 220, 3)}"/>`;
  // The same path twice: a broad blurred glow below and a thin bright core above.
  return (
    `<g fill="none" stroke-linejoin="bevel"><g stroke="#d8c4ff" stroke-width="14" opacity=".5" filter="${blur(6)}">${path}</g>` +
    `<g stroke="#fffbe6" stroke-width="3.5">${path}</g></g>`
  );
}

/** Fire below the ground. */
function cracks(color: string): string {
  const random = randomFrom(17);
  // The turn is 1 or -1 and leads the crack inwards from its edge. Eleven steps of 14 to 48 carry
  // it 154 to 528 across, while y drifts mostly downwards, by -8 to 26 a step.
  const way = (x: number, y: number, turn: number): string => {
    const steps = Array.from({ length: 11 }, () => {
      x += turn * (14 + random() * 34);
      y += random() * 34 - 8;
      return `L${x.toFixed()} ${y.toFixed()}`;
    });
    return steps.join('');
  };
  // Left and right edge in turn, as x, y and direction. A start at 750 needs -1, or the crack
  // would run out of the picture.
  const starts = [
    [0, 700, 1],
    [750, 660, -1],
    [0, 1130, 1],
    [750, 1210, -1],
  ] as const;
  const path = `<path d="${starts.map(([x, y, turn]) => `M${x} ${y}${way(x, y, turn)}`).join('')}"/>`;
  // Three layers of one path: a blurred glow, a dark rim of 9 and a bright line of 3, which leaves
  // 3 of the rim visible on each side.
  return (
    `<g fill="none" stroke-linejoin="round"><g stroke="${color}" stroke-width="18" opacity=".35" filter="${blur(8)}">${path}</g>` +
    `<g stroke="#4a140e" stroke-width="9">${path}</g><g stroke="${color}" stroke-width="3">${path}</g></g>`
  );
}

/**
 * The numbers become the names of the pictures and are merged into the table of all battle grounds
 * after the entries there. A number used in both places would take the scene from here.
 */
export const farLands: Record<number, () => string> = {
  107: redWaste,
  108: snowRidge,
  109: oldWood,
  110: thunderPlain,
  111: ghostMarket,
  112: cloudGate,
  113: abyss,
};
