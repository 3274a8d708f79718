/*
 * Builds the buttons, the result signs, the banner and the standing ground of one screen. The long
 * drawings come from banner and stand as bare SVG, and pictures gives them their size; stamp
 * returns a finished picture. Every part is placed by fixed coordinates, so a new size in pictures
 * also needs new numbers in the maker.
 */
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { materials, palette } from '../theme';
import { knob } from '../ui/buttons';

/**
 * The fill of the lost word only; the won one is set without a fill of its own.
 */
const pale = down('#f4f1ea', '#b9b2a6 55%', '#7d766c');

/** How a duel has ended, for the one who looks and for each of the two, and the arena. */
export function pictures(): Picture[] {
  return [
    knob('btn_worship.png', 84, 'podium-winner'),
    knob('btn_def.png', 84, 'battle-gear', materials.jade, palette.cream),
    knob('btn_record.png', 84, 'scroll-unfurled'),
    knob('btn_shop.png', 84, 'shop', materials.jade, palette.cream),
    knob('btn_bow.png', 84, 'prayer'),
    picture('ticket.png', 48, 48, relief('ticket', 2, 2, 44, '#f0b53c')),
    picture('banner.png', 684, 112, banner()),
    picture('img_chenggong.png', 300, 110, lettering('胜 利', 150, 82, { size: 84 })),
    picture('img_shibai.png', 300, 110, lettering('惜 败', 150, 82, { size: 84, fill: pale })),
    stamp('img_sheng1.png', '胜', palette.cinnabar),
    stamp('img_bai1.png', '败', '#6d6a66'),
    picture('img_vs.png', 120, 120, relief('crossed-swords', 6, 6, 108, '#e8c27a')),
    knob('btn_gaiming.png', 60, 'quill-ink', materials.jade),
    picture('img_stand.png', 260, 90, stand()),
  ];
}

/** Red silk with a bronze edge; crossed swords are woven into its middle. */
function banner(): string {
  const silk = down('#8f2a1e', '#6d1a14 45%', '#3f0e0c');
  // T mirrors the control point of the first curve: 26 above the line at x 170 becomes 26 below it
  // at x 514. So the left half rises and the right half sinks, each by 13 at most.
  const wave = (y: number, alpha: number) =>
    `<path d="M8 ${y}Q170 ${y - 26} 342 ${y}T676 ${y}" fill="none" stroke="#f6c56a" stroke-width="2" opacity="${alpha}"/>`;
  // The waves grow stronger downwards, with opacities of 0.07, 0.10, 0.13 and 0.16. The swords
  // start at 292 and are 100 wide, which centres them on 342, half of the width. The bronze line
  // is drawn last and stays unbroken over both.
  return (
    `<rect x="3" y="3" width="678" height="104" rx="14" fill="${silk}" stroke="${palette.nightDeep}" stroke-width="3"/>` +
    [30, 50, 70, 90].map((y, index) => wave(y, 0.07 + 0.03 * index)).join('') +
    `<g opacity=".55">${relief('crossed-swords', 292, 4, 100, '#d8a347')}</g>` +
    `<rect x="8" y="8" width="668" height="94" rx="10" fill="none" stroke="${palette.bronze}" stroke-width="2.5"/>`
  );
}

function stamp(name: string, text: string, color: string): Picture {
  // The ring ends 4.5 before the edge of the 72 pixels, so the shadow, shifted by 2, has room.
  const ring = `<circle cx="36" cy="36" r="30" fill="${color}" stroke="${palette.cream}" stroke-width="3" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 72, 72, ring + lettering(text, 36, 51, { size: 42, flat: true, width: 0 }));
}

/** The ground on which a figure stands. */
function stand(): string {
  // Both ellipses are translucent, with alphas of about 0.13 and 0.2. Where they overlap they add
  // up to about 0.31, so the ground is denser in the middle.
  return (
    `<ellipse cx="130" cy="45" rx="126" ry="40" fill="#7a201822"/>` +
    `<ellipse cx="130" cy="45" rx="104" ry="30" fill="#7a201833"/>`
  );
}
