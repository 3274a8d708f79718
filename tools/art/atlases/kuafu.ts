/*
 * Builds the buttons of one screen and the floating slab drawn by step. The slab is put together
 * from back to front: rock, side, top and an inner ring.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { across, down } from '../paint';
import { materials, palette } from '../theme';
import { knob } from '../ui/buttons';

/** The ladder: its buttons, and a step on which somebody stands. */
export function pictures(): Picture[] {
  return [
    knob('btn_rank.png', 84, 'podium-winner'),
    knob('btn_rwd.png', 84, 'open-treasure-chest'),
    knob('btn_hall.png', 84, 'laurel-crown'),
    knob('btn_report.png', 84, 'scroll-unfurled'),
    knob('btn_lineup.png', 84, 'battle-gear', materials.jade, palette.cream),
    knob('btn_shop.png', 84, 'shop', materials.jade, palette.cream),
    picture('img_cha.png', 52, 52, relief('crossed-swords', 2, 2, 48, '#f0b53c')),
    picture('img_step.png', 230, 76, step()),
  ];
}

/** A slab of white stone with a golden edge, which hangs in the air. */
function step(): string {
  // The last stop is the colour of the one before it with an alpha of zero, so the rock fades out
  // downwards without changing its hue.
  const rock = down('#8d93a8', '#4d536c 60%', '#4d536c00');
  // The side ends in an arc with the radii of the top, 111 and 22, but 12 lower. This makes the
  // slab look 12 thick all along its front; if the top is resized, the arc must follow.
  return (
    `<path d="M10 28Q40 58 74 62Q116 82 158 62Q194 58 220 28Z" fill="${rock}"/>` +
    `<path d="M4 26V38A111 22 0 0 0 226 38V26Z" fill="${across('#7b8098', '#c9cddb 45%', '#6a6f88')}"/>` +
    `<ellipse cx="115" cy="26" rx="111" ry="22" fill="${down('#f7f3e6', '#c8ccd9')}" stroke="#e8c27a" stroke-width="3"/>` +
    `<ellipse cx="115" cy="26" rx="84" ry="14" fill="none" stroke="#d8a34788" stroke-width="2"/>`
  );
}
