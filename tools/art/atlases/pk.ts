import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { materials, palette } from '../theme';
import { knob } from '../ui/buttons';

const pale = down('#f4f1ea', '#b9b2a6 55%', '#7d766c');

/** How a duel has ended, for the one who looks and for each of the two. */
export function pictures(): Picture[] {
  return [
    picture('img_chenggong.png', 300, 110, lettering('胜 利', 150, 82, { size: 84 })),
    picture('img_shibai.png', 300, 110, lettering('惜 败', 150, 82, { size: 84, fill: pale })),
    stamp('img_sheng1.png', '胜', palette.cinnabar),
    stamp('img_bai1.png', '败', '#6d6a66'),
    picture('img_vs.png', 120, 120, relief('crossed-swords', 6, 6, 108, '#e8c27a')),
    knob('btn_gaiming.png', 60, 'quill-ink', materials.jade),
    picture('img_stand.png', 260, 90, stand()),
  ];
}

function stamp(name: string, text: string, color: string): Picture {
  const ring = `<circle cx="36" cy="36" r="30" fill="${color}" stroke="${palette.cream}" stroke-width="3" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 72, 72, ring + lettering(text, 36, 51, { size: 42, flat: true, width: 0 }));
}

/** The ground on which a figure stands. */
function stand(): string {
  return (
    `<ellipse cx="130" cy="45" rx="126" ry="40" fill="#7a201822"/>` +
    `<ellipse cx="130" cy="45" rx="104" ry="30" fill="#7a201833"/>`
  );
}
