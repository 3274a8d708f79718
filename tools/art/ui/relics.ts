/*
 * Gathers the buttons, plates and lights of the relic screen into one list of pictures. Buttons
 * come ready from knob, while the larger pieces are SVG bodies painted here, with shadow and glow
 * first and rims or lines last. One picture borrows the drawing of a relic from the shared table.
 */
import { glyph } from '../icons';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, round, shadow } from '../paint';
import { relics } from '../relics';
import { box, bronzeRim, materials, palette } from '../theme';
import { knob } from './buttons';

/** The relic screen and the windows around it. */
export function relicScreen(): Picture[] {
  // The relic is halved about its own origin and then moved to 52 52, so it is centred only if it
  // draws around that origin. The table must hold the key 001: the exclamation mark merely quiets
  // the type checker, and a missing entry would throw here.
  return [
    knob('btn_list.png', 84, 'stack'),
    knob('btn_redo.png', 84, 'anvil-impact', materials.jade, palette.cream),
    knob('btn_emblem.png', 84, 'sunbeams'),
    knob('btn_format.png', 84, 'battle-gear', materials.jade, palette.cream),
    knob('btn_left.png', 64, 'previous-button'),
    knob('btn_right.png', 64, 'next-button'),
    knob('btn_fold.png', 52, 'plain-arrow', materials.jade, palette.cream),
    picture(
      'img_shenqi.png',
      104,
      104,
      `<g transform="translate(52 52) scale(.5)">${relics['001']!.draw()}</g>`,
    ),
    picture('name_plate.png', 330, 92, namePlate()),
    picture('halo.png', 420, 420, halo()),
    picture('card.png', 190, 250, card()),
  ];
}

/** A scroll of lacquer whose ends curl up, for the name of a relic. */
function namePlate(): string {
  const band = 'M26 14H304L324 46L304 78H26L6 46Z';
  // The dark shape alone carries the shadow. The thin line runs 7 units inside the upper and lower
  // edges, at 21 and 71 against 14 and 78.
  return (
    `<path d="${band}" fill="${palette.nightDeep}" filter="${shadow(2, 3, palette.nightDeep, 0.6)}"/>` +
    `<path d="${band}" fill="${materials.lacquer}" stroke="${materials.bronze}" stroke-width="4"/>` +
    `<path d="M32 21H298L314 46L298 71H32L16 46Z" fill="none" stroke="${palette.bronze}" stroke-width="1.4" opacity=".8"/>`
  );
}

/** Light behind something precious, with the eight signs around it. */
function halo(): string {
  const c = 210;
  // Steps of 15 degrees bring 24 rays round the full circle. Even rays are 18 wide at the foot and
  // 196 long, odd ones 10 and 160, and each ends in a point.
  const rays = Array.from(
    { length: 24 },
    (_, index) =>
      `<path transform="rotate(${index * 15} ${c} ${c})" d="M${c - (index % 2 ? 5 : 9)} ${c}L${c} ${index % 2 ? 50 : 14}L${c + (index % 2 ? 5 : 9)} ${c}Z" fill="#ffe9a8" opacity=".35"/>`,
  );
  // The rings are painted after the blurred group, which keeps them sharp above the rays.
  return (
    `<circle cx="${c}" cy="${c}" r="205" fill="${round('#ffe9a8cc', '#ffc45a55 45%', '#ffc45a00')}"/>` +
    `<g filter="${blur(3)}">${rays.join('')}</g>` +
    `<circle cx="${c}" cy="${c}" r="142" fill="none" stroke="#fff3cc" stroke-width="2.5" opacity=".7"/>` +
    `<circle cx="${c}" cy="${c}" r="128" fill="none" stroke="#fff3cc" stroke-width="1.2" opacity=".6"/>`
  );
}

/** Where a relic stands in the list of all. */
function card(): string {
  // Glow and sign share the middle 94 104. The glow ends at 186, just above the name strip that
  // starts at 194.
  return (
    `<g filter="${shadow(2, 3, palette.nightDeep, 0.5)}">${box(4, 3, 180, 240, 12, `fill="${palette.nightDeep}"`)}</g>` +
    box(5, 4, 178, 238, 11, `fill="${down('#3b2a4a', '#241a36 60%', '#120d20')}"`) +
    `<circle cx="94" cy="104" r="82" fill="${round('#ffe9a855', '#ffc45a22 55%', '#ffc45a00')}"/>` +
    `<g opacity=".16">${glyph('yin-yang', 34, 44, 120, palette.bronzeLight)}</g>` +
    box(12, 194, 164, 40, 7, `fill="${materials.lacquer}" filter="${emboss(1, 0.3, 0.3)}"`) +
    bronzeRim(5, 4, 178, 238, 11, 3)
  );
}
