/*
 * Gathers the pictures of the dreamland: frames for foes, grass, paths, statue, portal, buttons,
 * cards and marks. Tables of names, signs and colours drive the repeated ones, and their order
 * often decides the file number. `disc` lies under both `pouch` and `round76`, while cards and the
 * stake button share `box` with `bronzeRim` and take a `selected` flag through `twoStates`.
 * `soldOut`, `tag` and `words` are exported as well, so a change to them can reach other callers.
 */
import { tint } from '../color';
import { relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, fibre, round, shadow, sunk } from '../paint';
import { randomFrom } from '../random';
import { flower } from '../scenery/plants';
import { box, bronzeRim, palette } from '../theme';
import { twoStates } from './controls';

/** What the satchel holds. */
const tools = [
  { name: 'heal', sign: 'health-potion', color: '#f06a5a' },
  { name: 'expel', sign: 'square-bottle', color: '#a88af0' },
  { name: 'merchant', sign: 'camel', color: '#f0b860' },
  { name: 'goods', sign: 'shop', color: '#7fd0a0' },
  { name: 'key', sign: 'key', color: '#f6d980' },
  { name: 'gift', sign: 'present', color: '#f08aa8' },
];

/** The hands of the game: 1 is open, 2 closed, 3 shows two fingers. */
const hands = [
  { sign: 'paper', text: '布', color: '#f0e6cc' },
  { sign: 'rock', text: '石头', color: '#b8a890' },
  { sign: 'scissors', text: '剪刀', color: '#c0d0dc' },
];

/** As the server numbers them. */
const handOrder = [1, 2, 0];

/**
 * The position plus one is the file number, so a fifth colour would add foe_5.png.
 */
const foeColors = ['#7fb26a', '#5a9ac0', '#c08ae0', '#e0a050'];

/** The floors of the dreamland, with all that is met there. */
export function dreamlandPictures(): Picture[] {
  // The hands are numbered in two ways. Buttons follow the table, so btn_1 is paper; cards go
  // through `handOrder`, so hand_0 is rock, hand_1 scissors and hand_2 paper. An index beyond the
  // table would pass the compiler because of the `!` and fail once the card is drawn. The helpers
  // below that are `const` arrows must be set before this runs, so it can't be called while the
  // module is still loading.
  return [
    ...foeColors.map((color, index) => picture(`foe_${index + 1}.png`, 130, 130, frame(color, 1))),
    picture('foe_boss.png', 130, 130, frame('#e0483a', 2)),
    ...[1, 2, 3].map((seed) => picture(`grass${seed}.png`, 120, 96, thicket(seed))),
    picture('paths.png', 560, 640, paths()),
    picture('img_diaoxiang.png', 190, 220, statue()),
    picture('img_chuansong.png', 190, 220, portal()),
    ...tools.map(({ name, sign, color }) => picture(`btn_${name}.png`, 92, 92, pouch(sign, color))),
    ...hands.map(({ sign, color }, index) =>
      picture(`btn_${index + 1}.png`, 150, 150, hand(sign, color)),
    ),
    ...handOrder.map((index, order) =>
      twoStates(`hand_${order}.png`, 160, 190, (selected) => handCard(hands[index]!, selected)),
    ),
    twoStates('stake.png', 146, 62, stake),
    round76('btn_rank.png', 'trophy', '#f0c060'),
    round76('btn_buffs.png', 'charm', '#7fe0a0'),
    picture('dead.png', 92, 92, dead()),
    picture('chosen.png', 52, 52, mark('#3f9c5a', 'M13 27L23 37L40 16')),
    picture('right.png', 52, 52, mark('#3f9c5a', 'M13 27L23 37L40 16')),
    picture('wrong.png', 52, 52, mark('#c8402e', 'M16 16L36 36M36 16L16 36')),
    picture('discount.png', 72, 60, tag()),
    picture('sold.png', 120, 48, soldOut()),
    picture('chest.png', 220, 200, chest()),
    picture('key.png', 44, 44, relief('key', 4, 4, 36, '#f6d980')),
    picture('versus.png', 120, 110, lettering('VS', 60, 84, { size: 84 })),
    picture('words.png', 200, 120, words()),
  ];
}

function round76(name: string, sign: string, color: string): Picture {
  return picture(name, 76, 76, disc(38, color) + relief(sign, 16, 15, 44, color));
}

/** A dark wooden disc with a rim in the colour of what lies on it. */
const disc = (r: number, color: string) =>
  `<circle cx="${r}" cy="${r}" r="${r - 3}" fill="${down('#5a3a4e', '#2a1628')}" stroke="${tint(color, -0.1)}" stroke-width="4" filter="${shadow(2, 2)}"/>` +
  `<circle cx="${r}" cy="${r}" r="${r - 8}" fill="${round(`${color}55`, `${color}00`)}"/>`;

/**
 * The radius given to `disc` is also its centre, so 46 fills a picture of 92. The sign spans 19 to
 * 73 across, which is centred, but its middle lies at 39, seven above that of the disc.
 */
const pouch = (sign: string, color: string) => disc(46, color) + relief(sign, 19, 12, 54, color);

/** Twisted twigs with leaves and blossoms; that of the boss has thorns. */
function frame(color: string, weight: number): string {
  const wood = down(tint(color, 0.4), color, tint(color, -0.5));
  const corners = [
    [14, 14],
    [116, 14],
    [116, 116],
    [14, 116],
  ] as const;
  // A weight above 1 picks four triangles whose tips touch the middle of the picture's sides.
  const thorns =
    weight > 1 ? 'M65 0L74 14H56ZM65 130L74 116H56ZM0 65L14 56V74ZM130 65L116 56V74Z' : '';
  // The even-odd rule cuts the inner square from 15 to 115 out of the wood, leaving a window of
  // 100 by 100. The blossoms come last to cover the corners.
  return (
    `<g filter="${shadow(2, 2)}"><path fill-rule="evenodd" d="M16 4H114L126 16V114L114 126H16L4 114V16ZM15 15V115H115V15Z" fill="${wood}" stroke="${palette.nightDeep}" stroke-width="2" filter="${emboss(2, 0.5, 0.4)}"/>` +
    `<path d="${thorns}" fill="${wood}" stroke="${palette.nightDeep}" stroke-width="2"/></g>` +
    corners.map(([x, y], i) => flower(x, y, 13, tint(color, 0.55), i * 30)).join('')
  );
}

/** High grass that hides what lies in it. */
function thicket(seed: number): string {
  // The blades and then the blossoms draw from one sequence, so an extra draw in a blade moves
  // everything after it.
  const random = randomFrom(seed * 7);
  const blades = Array.from({ length: 46 }, (_, i) => {
    const x = 12 + (i / 46) * 96 + (random() - 0.5) * 10;
    // Height falls off towards the sides: a blade at 12 loses 16.8 against one at 60. The tallest
    // reaches 82, so its tip is still at y 4.
    const high = 42 + random() * 40 - Math.abs(x - 60) * 0.35;
    // Blades fan outwards from the middle: at x 30 the lean is -10.5 and at x 90 it is 10.5, give
    // or take 9.
    const lean = (x - 60) * 0.35 + (random() - 0.5) * 18;
    const color = tint('#4f9c5a', (random() - 0.55) * 0.7);
    // Two curves rise from the foot to the tip and return 10 to the right, rounded to whole units.
    // With x 60, height 60 and no lean, the tip is 60,26 and the feet are at 55 and 65 on y 86.
    return `<path d="M${(x - 5).toFixed()} 86Q${(x + lean * 0.3).toFixed()} ${(86 - high * 0.6).toFixed()} ${(x + lean).toFixed()} ${(86 - high).toFixed()}Q${(x + lean * 0.3 + 5).toFixed()} ${(86 - high * 0.5).toFixed()} ${(x + 5).toFixed()} 86Z" fill="${color}" stroke="#1f4a34" stroke-width=".8"/>`;
  });
  const blossoms = Array.from({ length: 4 }, (_, i) =>
    flower(
      24 + i * 24 + random() * 8,
      34 + random() * 26,
      8,
      ['#ff9ab8', '#ffe08a', '#fff'][i % 3]!,
    ),
  );
  return (
    `<ellipse cx="60" cy="84" rx="54" ry="11" fill="#16301f88" filter="${blur(3)}"/>` +
    blades.join('') +
    blossoms.join('')
  );
}

/** Biscuit paths from the guards to the boss in the middle. */
function paths(): string {
  // The curve leaves the centre nearly sideways and steepens towards its end. way(70, 110) gives
  // the control points 175,288.5 and 122.5,215.
  const way = (x: number, y: number) =>
    `M280 320C${280 + (x - 280) * 0.5} ${320 + (y - 320) * 0.15} ${x + (280 - x) * 0.25} ${y + (320 - y) * 0.5} ${x} ${y}`;
  // The four ways form one path, so a half-transparent stroke does not darken where they meet.
  const all = [way(70, 110), way(490, 110), way(70, 540), way(490, 540)].join('');
  const line = (color: string, size: number, more = '') =>
    `<path d="${all}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linecap="round" ${more}/>`;
  // The dark stroke of 46 shows 5 on either side of the biscuit stroke of 36. The oval clearing is
  // painted later and covers the meeting point.
  return (
    line('#5a3420', 46, 'opacity=".45"') +
    line('#e6b878', 36, `filter="${fibre(12, 12, 0.12, 4)}"`) +
    line('#fff0c8', 4, 'stroke-dasharray="2 22" opacity=".8"') +
    `<ellipse cx="280" cy="346" rx="128" ry="84" fill="#5a3420" opacity=".5"/>` +
    `<ellipse cx="280" cy="338" rx="122" ry="78" fill="${down('#f0cc90', '#c08a50')}" stroke="#7a4a28" stroke-width="3" filter="${fibre(14, 14, 0.1, 8)}"/>` +
    `<ellipse cx="280" cy="338" rx="94" ry="58" fill="none" stroke="#fff0c8" stroke-width="4" stroke-dasharray="14 12" opacity=".7"/>`
  );
}

/** The boss sleeps as a statue while a guard lives. */
function statue(): string {
  const stone = down('#c8c4d0', '#8a869a', '#4e4a60');
  // The brows, mouth and folds stay outside the filtered group, so its grain does not touch them.
  // The shapes mirror about x 95, which is also the middle of the padlock.
  return (
    `<ellipse cx="95" cy="200" rx="76" ry="16" fill="#00000066" filter="${blur(4)}"/>` +
    `<g stroke="#2a2638" stroke-width="3" filter="${fibre(9, 9, 0.3, 3)}">` +
    `<path d="M28 204L38 176H152L162 204Z" fill="${stone}"/><path d="M42 176V160H148V176Z" fill="${stone}"/>` +
    `<path d="M50 160C38 120 52 96 62 84C44 60 58 24 95 22C132 24 146 60 128 84C138 96 152 120 140 160Z" fill="${stone}"/>` +
    `<path d="M62 40L44 8L82 26ZM128 40L146 8L108 26Z" fill="${stone}"/></g>` +
    `<path d="M74 56L90 62M116 56L100 62M78 80Q95 70 112 80" fill="none" stroke="#2a2638" stroke-width="5" stroke-linecap="round"/>` +
    `<path d="M62 116Q95 136 128 116M95 96V158" fill="none" stroke="#2a263899" stroke-width="3"/>` +
    relief('padlock', 74, 116, 42, '#f0c060')
  );
}

/** The way to the next floor. */
function portal(): string {
  // Rings shrink, thin and turn with `i`, from radii 74 by 92 down to 22 by 28. The count is tied
  // to the five colours: a sixth ring would write "undefined" as its stroke.
  const rings = Array.from(
    { length: 5 },
    (_, i) =>
      `<ellipse cx="95" cy="104" rx="${74 - i * 13}" ry="${92 - i * 16}" fill="none" stroke="${['#fff6d8', '#ffd98a', '#ff9ac0', '#c08af0', '#ffffff'][i]}" stroke-width="${7 - i}" stroke-dasharray="${60 - i * 8} ${10 + i * 4}" opacity="${0.95 - i * 0.1}" transform="rotate(${i * 24} 95 104)"/>`,
  );
  return (
    `<ellipse cx="95" cy="204" rx="80" ry="14" fill="#ffe9b099" filter="${blur(5)}"/>` +
    `<ellipse cx="95" cy="104" rx="84" ry="100" fill="${round('#ffffff', '#ffc8e8 35%', '#a06ae0cc 75%', '#6a3ac000')}"/>` +
    rings.join('') +
    `<g filter="${shadow(0, 4, '#6a3ac0', 0.9)}">${caption('下一层', 95, 116, 32, '#fffdf0', '#5a2a9a')}</g>`
  );
}

/**
 * The suffix cc is added to what `tint` returns, so that has to be a six-digit hex colour.
 */
const hand = (sign: string, color: string) =>
  `<circle cx="75" cy="75" r="72" fill="${round(`${tint(color, 0.5)}cc`, `${color}00`)}"/>` +
  relief(sign, 22, 22, 106, color);

/**
 * Selection changes the fill and widens the rim from 3 to 5; the sign and text keep their places,
 * so the card does not jump.
 */
function handCard({ sign, text, color }: (typeof hands)[number], selected: boolean): string {
  return (
    `<g filter="${shadow(3, 3)}">${box(6, 6, 148, 176, 16, `fill="${selected ? down('#c8583a', '#7a2018') : down('#5a3a4e', '#2a1628')}"`)}</g>` +
    bronzeRim(6, 6, 148, 176, 16, selected ? 5 : 3) +
    relief(sign, 36, 24, 88, color) +
    caption(text, 80, 160, 30, palette.cream, palette.nightDeep)
  );
}

/**
 * A corner radius of 28 is half the height of 56, which makes the ends round.
 */
const stake = (selected: boolean) =>
  box(
    3,
    3,
    140,
    56,
    28,
    `fill="${selected ? down('#e08a3a', '#9a4a18') : down('#5a3a4e', '#2a1628')}"`,
  ) + bronzeRim(3, 3, 140, 56, 28, selected ? 4 : 2);

/**
 * The disc is two thirds opaque, so whatever it is laid over still shows faintly.
 */
const dead = () =>
  `<circle cx="46" cy="46" r="40" fill="#1a0d14aa"/>${relief('skull-crossed-bones', 12, 10, 68, '#d8cfc4')}`;

/**
 * The path is given in the coordinates of a picture of 52, whose middle is 26,26.
 */
const mark = (color: string, path: string) =>
  `<circle cx="26" cy="26" r="23" fill="${down(tint(color, 0.3), color)}" stroke="#ffffff" stroke-width="3" filter="${shadow(1, 1)}"/>` +
  `<path d="${path}" fill="none" stroke="#ffffff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Stands in the place of the button that buys. */
export const soldOut = () => caption('已售罄', 60, 34, 28, '#a8321f', '#fff3d6');

/** Hangs at the corner of goods. */
export const tag = () =>
  `<path d="M4 22L60 4L70 30L14 52Z" fill="${down('#f0604a', '#a8281c')}" stroke="#fff0c8" stroke-width="2.5" filter="${shadow(2, 2)}"/>`;

function chest(): string {
  return (
    `<circle cx="110" cy="96" r="100" fill="${round('#ffe9a0cc', '#ffd97800')}"/>` +
    relief('locked-chest', 30, 14, 160, '#e0a850')
  );
}

/** A speech bubble whose tip points to the left. */
export function words(): string {
  // The outline is written twice, filled under the filter and then stroked without it to keep the
  // edge crisp. Both copies must change together.
  return (
    `<g filter="${sunk(2, 4, 0.25)}"><path d="M42 4H184Q196 4 196 16V104Q196 116 184 116H42Q30 116 30 104V84L4 70L30 56V16Q30 4 42 4Z" fill="${down('#fffaf0', '#f0e0c0')}"/></g>` +
    `<path d="M42 4H184Q196 4 196 16V104Q196 116 184 116H42Q30 116 30 104V84L4 70L30 56V16Q30 4 42 4Z" fill="none" stroke="#a8804a" stroke-width="3"/>`
  );
}
