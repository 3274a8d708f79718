/*
 * Draws what the hero pages need: the camp buttons in two states, the card under a head, the team
 * mark and a faint background. The buttons come from one function that is asked for both states,
 * so selected and unselected always share the same construction. The other drawings are fixed and
 * take no input.
 */
import { mix, tint } from '../color';
import { glyph } from '../icons';
import { type Picture, picture } from '../Picture';
import { down, emboss, round, shadow, sunk } from '../paint';
import { pine } from '../scenery/plants';
import { box, materials, palette } from '../theme';
import { twoStates } from './controls';
import { camps } from './emblems';

const all = { sign: 'yin-yang', color: '#a8814a' };

/** What the pages of heroes are made of. */
export function heroPages(): Picture[] {
  // The entry for all heroes is put first and becomes camp0.png, so the first of the camps is
  // camp1.png. The order of that list therefore decides which file belongs to which camp.
  return [
    ...[all, ...camps].map(({ sign, color }, index) =>
      twoStates(`camp${index}.png`, 88, 88, (selected) => campButton(sign, color, selected)),
    ),
    picture('hero_plate.png', 128, 158, plate()),
    picture('in_team.png', 40, 40, teamMark()),
    picture('ink_pine.png', 660, 380, inkPine()),
  ];
}

/** A medal that lights up when it is selected. */
function campButton(sign: string, color: string, selected: boolean): string {
  const face = selected ? color : mix(color, '#5b4a3c', 0.62);
  // Every part is measured from this radius. Selected, the face has radius 38 * 0.84 = 31.9 and
  // the sign fills 25 to 63; otherwise they shrink to 27.7 and 27.5 to 60.5, both still centred on
  // 44.
  const r = selected ? 38 : 33;
  const glow = `<circle cx="44" cy="44" r="43" fill="${round('#ffe7a0', '#ffcf6a88 70%', '#ffcf6a00')}"/>`;
  // The glow has to come first. Its radius of 43 exceeds the 38 of the medal, so only a fading
  // ring around the medal stays visible.
  return (
    (selected ? glow : '') +
    `<circle cx="44" cy="44" r="${r}" fill="${palette.nightDeep}" filter="${shadow(2, 1.5, palette.nightDeep, 0.5)}"/>` +
    `<circle cx="44" cy="44" r="${r - 1.5}" fill="${selected ? materials.bronze : materials.bronzeFlat}"/>` +
    `<circle cx="44" cy="44" r="${r * 0.84}" fill="${down(tint(face, 0.32), face, tint(face, -0.4))}" stroke="${palette.nightDeep}" filter="${emboss(1.5, 0.35, 0.35)}"/>` +
    `<g filter="${shadow(1, 0.8, palette.nightDeep, 0.7)}">${glyph(sign, 44 - r * 0.5, 44 - r * 0.5, r, selected ? '#fff8dc' : '#e2cfa8')}</g>`
  );
}

/** The card under a hero's head: paper above, lacquer for the stars below. */
function plate(): string {
  // The lacquer begins at y 120 and repeats the paper's lower corners, with the same radius of 8
  // and the same end at 149.5. If the paper's box changes, this path must follow, or paper shows
  // at the edge.
  return (
    `<g filter="${shadow(2, 2, palette.nightDeep, 0.45)}">${box(3, 2, 122, 152, 12, `fill="${palette.nightDeep}"`)}</g>` +
    box(4.5, 3.5, 119, 149, 11, `fill="${materials.bronzeFlat}"`) +
    `<g filter="${sunk(2, 3, 0.4)}">${box(7.5, 6.5, 113, 143, 8, `fill="${down('#fff9e8', '#f1dfb8', '#dcc08c')}"`)}</g>` +
    `<path d="M7.5 120H120.5V141.5Q120.5 149.5 112.5 149.5H15.5Q7.5 149.5 7.5 141.5Z" fill="${materials.lacquer}"/>` +
    `<path d="M7.5 120H120.5" stroke="${palette.bronzeLight}" stroke-width="1.6"/>`
  );
}

/** A pine in thin ink before the sun, where few heroes leave the page empty. */
function inkPine(): string {
  // The second tree is mirrored by the negative scale, and being smaller and fainter it seems to
  // stand further back. Opacity is set on each group, so overlapping parts of a tree do not darken
  // one another.
  return (
    '<circle cx="250" cy="96" r="40" fill="#c9573c" opacity=".13"/>' +
    `<g transform="translate(430 380)" opacity=".3">${pine(330, '#a88352', '#8a6a45', 5)}</g>` +
    `<g transform="translate(220 384) scale(-1 1)" opacity=".2">${pine(210, '#a88352', '#8a6a45', 8)}</g>`
  );
}

/** The little flag of those who are out on the adventure. */
function teamMark(): string {
  return (
    `<circle cx="20" cy="20" r="17" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.6" filter="${emboss(1.5, 0.4, 0.4)}"/>` +
    `<circle cx="20" cy="20" r="14" fill="none" stroke="${palette.bronzeLight}" stroke-width="1.2"/>` +
    glyph('crossed-swords', 9, 9, 22, palette.cream)
  );
}
