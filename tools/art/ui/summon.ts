/*
 * Builds the pictures for summoning heroes: titles, tabs, the back of a card, and lights and
 * shades. One table of summon kinds feeds both titles and tabs, so the two stay in step. The card
 * size is shared by the picture of the back and by the painter of its body. Most painters return
 * only an SVG fragment, which the exported list wraps with name and size.
 */
import { glyph, relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, round, shadow } from '../paint';
import { box, bronzeRim, cloud, meander, palette } from '../theme';
import { knob } from './buttons';
import { twoStates } from './controls';

/** The size of hero cards, which their backs share. */
const card = { width: 300, height: 420 };

/**
 * The name goes into two file names, as in sbtn_jczh2.png and tab_jczh.png. The colour must keep
 * its six digits, because the tab appends two more for opacity.
 */
const kinds = [
  { name: 'jczh', text: '普通召唤', sign: 'token', color: '#7fc4ea' },
  { name: 'yqzh', text: '友情召唤', sign: 'lotus-flower', color: '#f08a9a' },
  { name: 'gjzh', text: '高级召唤', sign: 'crystal-ball', color: '#f3cf7a' },
];

/** What the summons of the town are made of. */
export function summonPictures(): Picture[] {
  // The halos are numbered from 2, so the first colour gives halo2.png and the second halo3.png.
  // The tab painter is passed as a function of the selected flag, so that twoStates can call it
  // itself.
  return [
    ...kinds.map(({ name, text }) =>
      picture(`sbtn_${name}2.png`, 420, 110, lettering(text, 210, 82, { size: 78, spacing: 6 })),
    ),
    ...kinds.map(({ name, text, sign, color }) =>
      twoStates(`tab_${name}.png`, 226, 104, (selected) => kindTab(text, sign, color, selected)),
    ),
    picture('backcard.png', card.width, card.height, cardBack()),
    picture('name_plate.png', 264, 56, namePlate()),
    picture('glow.png', 400, 400, softLight()),
    ...['#c08aff', '#ffc030'].map((color, index) =>
      picture(`halo${index + 2}.png`, 460, 580, cardHalo(color)),
    ),
    picture('pillar.png', 300, 900, pillar()),
    picture('points.png', 96, 96, points()),
    plain('white.png', '#ffffff'),
    plain('night.png', '#0c0d24'),
    picture('art_new.png', 180, 110, newcomer()),
    picture('veil.png', 750, 420, veil()),
    knob('btn_chance.png', 76, 'perspective-dice-six-faces-random'),
  ];
}

/** Fills whole screens. */
function plain(name: string, color: string): Picture {
  // A single flat colour loses nothing when it is stretched, so 8 by 8 is enough.
  return picture(name, 8, 8, `<rect width="8" height="8" fill="${color}"/>`);
}

/** A banner with the sign of its summon; the selected one burns. */
function kindTab(text: string, sign: string, color: string, selected: boolean): string {
  const ground = selected ? down('#b8452e', '#6e1c14') : down('#3a2a4e', '#1c1430');
  const light = selected ? '#fff3c8' : '#b9a8cf';
  // The burning light runs from colour plus aa to the same colour plus 00, which fades it without
  // a change of hue. An unselected tab leaves out that light and shows its sign in one muted tone,
  // whatever the kind's colour.
  return (
    `<g filter="${shadow(3, 3)}">${box(5, 6, 216, 90, 14, `fill="${ground}"`)}</g>` +
    (selected
      ? `<ellipse cx="113" cy="30" rx="100" ry="40" fill="${round(`${color}aa`, `${color}00`)}"/>`
      : '') +
    bronzeRim(5, 6, 216, 90, 14, selected ? 4 : 2.5) +
    relief(sign, 18, 22, 56, selected ? color : '#8d82a8') +
    caption(text, 146, 62, 31, light, palette.nightDeep)
  );
}

/** Lacquer with the gate of light from which heroes come. */
function cardBack(): string {
  const { width, height } = card;
  // The corners go clockwise from the upper left, and their place in the list sets the turn: the
  // third, at 280 400, is turned by 180 degrees. Each sign is rotated about its own corner and
  // then moved, so the order of the list matters.
  const corners = [
    [20, 20],
    [width - 20, 20],
    [width - 20, height - 20],
    [20, height - 20],
  ].map(
    ([x, y], turn) =>
      `<g transform="translate(${x} ${y}) rotate(${turn * 90})">${meander(0, 0, 46, 0)}</g>`,
  );
  // The middle 150 210 is written out here and below as half of the card; another card size would
  // need new numbers. The rays begin 144 from it and alternate between 16 and 10 in width.
  const rays = Array.from(
    { length: 24 },
    (_, i) =>
      `<path d="M150 210L${i % 2 ? 145 : 142} 66H${i % 2 ? 155 : 158}Z" transform="rotate(${i * 15} 150 210)"/>`,
  );
  // The dark disc of radius 82 covers the meeting point of the rays and leaves their outer parts
  // visible. The star is centred on it, 98 + 52 = 150 and 158 + 52 = 210, and the clouds lie 140
  // above and below.
  return (
    box(3, 3, width - 6, height - 6, 18, `fill="${down('#5a2a7a', '#2c1650 55%', '#180c30')}"`) +
    `<circle cx="150" cy="210" r="150" fill="${round('#ffdf9a99', '#c07adf44 50%', '#c07adf00')}"/>` +
    `<g fill="#f3cf7a" opacity=".5">${rays.join('')}</g>` +
    bronzeRim(3, 3, width - 6, height - 6, 18, 9) +
    bronzeRim(18, 18, width - 36, height - 36, 8, 2.5) +
    corners.join('') +
    `<circle cx="150" cy="210" r="82" fill="${round('#3a1c5e', '#1c0e36')}" stroke="#f3cf7a" stroke-width="5" filter="${emboss(2)}"/>` +
    `<circle cx="150" cy="210" r="70" fill="none" stroke="#f3cf7a" stroke-width="2" stroke-dasharray="5 6 14 6"/>` +
    relief('star-swirl', 98, 158, 104, '#f6d98c') +
    [70, 350]
      .map((y) => `<g transform="translate(150 ${y})">${cloud(0, 0, 0.9, '#f3cf7acc')}</g>`)
      .join('')
  );
}

/** Under the name at the foot of a card. */
function namePlate(): string {
  return `<rect width="264" height="56" fill="${down('#12081c00', '#12081ce6 40%', '#12081cf2')}"/>`;
}

/** White, for a light of any colour. */
function softLight(): string {
  return `<circle cx="200" cy="200" r="200" fill="${round('#ffffffee', '#ffffff88 30%', '#ffffff22 65%', '#ffffff00')}"/>`;
}

/** Shines from behind a good card. */
function cardHalo(color: string): string {
  // An edge of 62 leaves a box of 336 by 456, which stands out 18 on each side of a centred card
  // of 300 by 420; an edge of 76 stands out 4. The wide, soft light lies beneath the tight one.
  const light = (edge: number, radius: number) =>
    box(edge, edge, 460 - 2 * edge, 580 - 2 * edge, 30, `fill="${color}" filter="${blur(radius)}"`);
  return light(62, 26) + light(76, 10);
}

/** A pillar of light that stands on its lower edge. */
function pillar(): string {
  // Both beams widen upwards and fade out there, the inner one being narrower, brighter and less
  // blurred. They end at 880 of 900, which leaves room for the blur at the foot.
  return (
    `<path d="M110 880L60 0H240L190 880Z" fill="${down('#ffffff00', '#ffffff66 40%', '#ffffffcc')}" filter="${blur(16)}"/>` +
    `<path d="M134 880L112 0H188L166 880Z" fill="${down('#ffffff00', '#ffffffaa 50%', '#ffffff')}" filter="${blur(8)}"/>`
  );
}

/** The vessel in which the points gather. */
function points(): string {
  // The glyph is centred too: 20 plus half of 56 is 48.
  return (
    `<circle cx="48" cy="48" r="44" fill="${round('#7a4aa8', '#2c1650')}" stroke="#f3cf7a" stroke-width="4" filter="${shadow(2, 2)}"/>` +
    `<circle cx="48" cy="48" r="34" fill="${round('#ffe9b0aa', '#ffe9b000')}"/>` +
    glyph('crystal-cluster', 20, 20, 56, '#ffe9b0')
  );
}

/** Darkness that rises from the lower edge of the screen, under the buttons. */
function veil(): string {
  return `<rect width="750" height="420" fill="${down('#0c081c00', '#0c081ccc 45%', '#0c081cf2')}"/>`;
}

/** Marks a hero whom the player has never had. */
function newcomer(): string {
  const words = lettering('新英雄', 90, 70, {
    size: 50,
    fill: down('#fff6d2', '#ffc84c'),
    stroke: '#a02a18',
  });
  // The word is tilted about 90 55, the middle of its 180 by 110 picture.
  return `<g transform="rotate(-8 90 55)">${words}</g>`;
}
