/*
 * Turns a list of sign names into small attribute icons and adds two single drawings, the game
 * icon and an ink blot. The attribute icons are reliefs in two colours under two file prefixes,
 * numbered by position in the list, so the list's order is part of the file names. The other two
 * are composed by hand as SVG markup and share nothing with the list.
 */
import { lookOf } from './figure/looks';
import { bust } from './figure/parts';
import { relief } from './icons';
import { type Picture, picture } from './Picture';
import { blur, down, emboss, frayed, round } from './paint';
import { box, materials, palette } from './theme';

/** Signs of the attributes 1 to 40, in the order of their ids. */
const attributes = [
  'hearts',
  'crossed-swords',
  'shield',
  'sword-brandish',
  'shield-echoes',
  'heart-plus',
  'fast-forward-button',
  'wingfoot',
  'stone-wall',
  'on-target',
  'dodging',
  'bullseye',
  'archery-target',
  'explosion-rays',
  'armor-downgrade',
  'healing',
  'health-increase',
  'health-decrease',
  'punch',
  'magic-swirl',
  'breastplate',
  'magic-shield',
  'muscle-up',
  'bordered-shield',
  'piercing-sword',
  'bolt-shield',
  'shield-reflect',
  'hammer-break',
  'dice-shield',
  'sunbeams',
  'sun-priest',
  'duel',
  'tattered-banner',
  'dragon-head',
  'beast-eye',
  'battle-axe',
  'wizard-staff',
  'attached-shield',
  'lotus-flower',
  'manacles',
];

/** Icons that stand for no item: attributes, the game itself, the cut between two scenes. */
export function signs(): Picture[] {
  // Ids start at 1 and the index at 0: 'wingfoot' at index 7 becomes img_attr8.png and
  // imgw_attr8.png.
  return [
    ...attributes.flatMap((sign, index) => [
      picture(`img_attr${index + 1}.png`, 36, 36, relief(sign, 3, 2, 30, '#b5702f')),
      picture(`imgw_attr${index + 1}.png`, 36, 36, relief(sign, 3, 2, 30, '#f3e2b8')),
    ]),
    picture('gameicon.png', 256, 256, gameIcon()),
    picture('qietu.png', 128, 128, inkBlot()),
  ];
}

function gameIcon(): string {
  // The bust is placed far below the tile and cut by the clip path. The second box has the same
  // measures as that clip, and comes last so that its stroke covers the cut edge.
  return (
    box(
      4,
      4,
      248,
      248,
      46,
      `fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="4"`,
    ) +
    '<clipPath id="tile"><rect x="16" y="16" width="224" height="224" rx="36"/></clipPath>' +
    `<g clip-path="url(#tile)"><rect width="256" height="256" fill="${down('#e9a24c', '#b5402a', '#5a1510')}"/>` +
    `<circle cx="128" cy="110" r="120" fill="${round('#fff3c4', '#ffcf6a66 55%', '#ffcf6a00')}"/>` +
    `<g transform="translate(122 424) scale(1.32)">${bust(lookOf('100000'))}</g></g>` +
    box(
      16,
      16,
      224,
      224,
      36,
      `fill="none" stroke="${palette.nightDeep}" stroke-width="4" filter="${emboss(2, 0.4, 0.3)}"`,
    )
  );
}

/** Grows until it covers the screen. */
function inkBlot(): string {
  // The smaller circle, only slightly blurred, keeps the middle solid whatever the frayed filter
  // does to the larger one.
  return (
    `<circle cx="64" cy="64" r="56" fill="#0d0907" filter="${frayed(16, 14, 3)}"/>` +
    `<circle cx="64" cy="64" r="50" fill="#0d0907" filter="${blur(1)}"/>`
  );
}
