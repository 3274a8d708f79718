/*
 * Builds the buttons, signs and connecting lines of one screen as a list of pictures. Whatever
 * occurs more than once in another colour or form has a small maker of its own: stamp, plate and
 * line. The helpers return either a finished Picture or only the SVG inside one, which pictures
 * then wraps with a size. They may stand below pictures, even the constant line, because nothing
 * calls them before the module has loaded.
 */
import { glyph, relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, emboss, shadow } from '../paint';
import { box, bronzeRim, materials, palette } from '../theme';
import { knob } from '../ui/buttons';

const night = down('#3d2450', '#241433 50%', '#140a1e');

/** The championship: its banner, the trees of its fights, and how they have ended. */
export function pictures(): Picture[] {
  return [
    knob('btn_rule.png', 84, 'scroll-unfurled', materials.jade, palette.cream),
    knob('btn_rwd.png', 84, 'open-treasure-chest'),
    knob('btn_shop.png', 84, 'shop', materials.jade, palette.cream),
    knob('btn_look.png', 40, 'magnifying-glass'),
    knob('btn_last.png', 52, 'previous-button', materials.jade, palette.cream),
    knob('btn_next.png', 52, 'next-button', materials.jade, palette.cream),
    picture('uk_head.png', 92, 92, nobody()),
    picture('banner.png', 672, 96, banner()),
    picture('img_vs.png', 96, 96, relief('crossed-swords', 4, 4, 88, '#e8c27a')),
    picture('trophy.png', 240, 240, relief('trophy', 10, 10, 220, '#f0b53c')),
    picture('crown.png', 84, 64, relief('crown', 10, 0, 64, '#f6c24a')),
    stamp('tx_sheng.png', '胜', palette.cinnabar),
    stamp('tx_bai.png', '败', '#6d6a66'),
    plate('tx_di.png', down('#6b4733', '#4d3023', '#35201a'), palette.bronzeDark),
    plate('tx_di1.png', down('#fff0c0', '#f2cf83', '#d6a049'), palette.bronzeLight),
    picture('line_first.png', 24, 24, line('M0 4H20V24')),
    picture('line_second.png', 24, 24, line('M0 20H20V0')),
    picture('line_out.png', 24, 8, line('M0 4H24')),
  ];
}

/** Violet silk with a bronze edge, a cup woven into its left end and its right one. */
function banner(): string {
  // Only x differs between the two cups. At a size of 66 they take 22 to 88 and 584 to 650, which
  // leaves 22 on either side of the 672 wide picture.
  const cup = (x: number) =>
    `<g opacity=".6">${glyph('trophy', x, 14, 66, palette.bronzeLight)}</g>`;
  // Nine rays rise from (336, 96), the middle of the lower edge, to x 96, 156 and so on up to 576.
  // They start at y 4, just inside the cloth, because nothing clips them to it.
  const rays = Array.from({ length: 9 }, (_, index) => 96 + 60 * index)
    .map((x) => `<path d="M336 96L${x} 4H${x + 26}Z" fill="#ffd98a" opacity=".06"/>`)
    .join('');
  // The rim comes last and runs along the same rectangle as the cloth, so it covers the cloth's
  // edge.
  return (
    box(2, 2, 668, 90, 14, `fill="${night}"`) +
    rays +
    cup(22) +
    cup(584) +
    bronzeRim(2, 2, 668, 90, 14)
  );
}

/** Stands for a winner who is still to be found. */
function nobody(): string {
  const face = down('#7c736a', '#4f4842');
  // Radius and half the stroke make 44, so the ring takes 2 to 90 of the 92 pixels.
  const ring = `<circle cx="46" cy="46" r="42" fill="${face}" stroke="${palette.bronzeDark}" stroke-width="4"/>`;
  return ring + lettering('?', 46, 66, { size: 58, fill: '#cfc4b4' });
}

function stamp(name: string, text: string, color: string): Picture {
  // The ring reaches 31.5 from the middle of 72 pixels; the 4.5 left over give the shadow room.
  const ring = `<circle cx="36" cy="36" r="30" fill="${color}" stroke="${palette.cream}" stroke-width="3" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 72, 72, ring + lettering(text, 36, 51, { size: 42, flat: true, width: 0 }));
}

/** The ground of a name; its middle is stretched. */
function plate(name: string, fill: string, rim: string): Picture {
  // The rim is a plain stroke half outside the box, which therefore keeps 2 pixels from the top
  // and the sides and 3 from the bottom.
  const face = `fill="${fill}" stroke="${rim}" stroke-width="2" filter="${emboss(1.5, 0.4, 0.3)}"`;
  return picture(name, 120, 46, box(2, 2, 116, 41, 10, face));
}

/**
 * The same way is drawn twice, dark and then golden, which leaves 1.2 of dark on either side. The
 * ways run right to the picture's edges so that neighbours join: the first leaves below at x 20,
 * where the second enters from above.
 */
const line = (way: string) =>
  `<path d="${way}" fill="none" stroke="${palette.nightDeep}" stroke-width="6"/>` +
  `<path d="${way}" fill="none" stroke="#f0a83c" stroke-width="3.6"/>`;
