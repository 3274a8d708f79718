/*
 * Builds a list of round buttons and larger drawings for one screen. The larger ones are strings
 * of SVG made by hall, nobody and pedestal, which picture wraps at a fixed size. Within such a
 * string the order is the depth: what comes later covers what came before. The sizes given to
 * picture and the coordinates inside the makers belong together and must change together.
 */
import { glyph, relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { blur, down, round } from '../paint';
import { box, bronzeRim, hollow, materials, palette } from '../theme';
import { knob } from '../ui/buttons';

/** The tier season ladder: the hall of the emblem, the pedestals of the best, its ways. */
export function pictures(): Picture[] {
  // Fills the last two parameters of knob at once. Without "as const" this would be an array of
  // unknown length, which TypeScript doesn't let spread into single parameters.
  const jade = [materials.jade, palette.cream] as const;
  return [
    knob('btn_result.png', 84, 'star-medal'),
    knob('btn_top.png', 84, 'podium-winner'),
    knob('btn_record.png', 84, 'scroll-unfurled', ...jade),
    knob('btn_shop.png', 84, 'shop', ...jade),
    knob('btn_fmt.png', 84, 'battle-gear'),
    knob('btn_rwd.png', 56, 'open-treasure-chest'),
    knob('btn_last.png', 52, 'previous-button', ...jade),
    knob('btn_next.png', 52, 'next-button', ...jade),
    picture('hall.png', 690, 350, hall()),
    picture('img_vs.png', 84, 84, relief('crossed-swords', 4, 4, 76, '#e8c27a')),
    picture('img_nobody.png', 200, 200, nobody()),
    picture('stage.png', 200, 64, pedestal()),
  ];
}

/** Night over mountains; light falls on the place of the emblem. */
function hall(): string {
  // Thirteen thin triangles share the tip (345, 170), and their bases lie above the picture at y
  // -60. Index 6 points straight up; index 0 and 12 aim at x -375 and 1065 and so leave through
  // the sides.
  const rays = Array.from({ length: 13 }, (_, index) => {
    const x = 345 + (index - 6) * 120;
    return `<path d="M345 170L${x - 16} -60H${x + 26}Z" fill="#ffe6a0" opacity=".07"/>`;
  }).join('');
  const range = (y: number, color: string, seed: number) => {
    // The sine stands in for chance, so each build draws the same ridge and another seed gives
    // another one. With seed 1 the first peak is 34 * |sin 1|, about 29, above y.
    const peaks = Array.from({ length: 12 }, (_, index) => {
      const height = 34 * Math.abs(Math.sin(seed + index * 1.9));
      return `L${index * 66 - 18} ${y - height}`;
    }).join('');
    // Starts at x -20 and ends at 710, beyond both edges of the 690 wide picture, so that no gap
    // shows at the sides.
    return `<path d="M-20 ${y}${peaks}L710 ${y}V360H-20Z" fill="${color}"/>`;
  };
  return (
    `<rect width="690" height="350" fill="${down('#1c2340', '#3a2d52 55%', '#7a3c3a')}"/>` +
    rays +
    `<circle cx="345" cy="160" r="190" fill="${round('#ffdf9a88', '#ffb85a33 55%', '#ffb85a00')}"/>` +
    range(250, '#38294a', 1) +
    range(290, '#2a1c34', 3) +
    range(326, '#1b1120', 5) +
    bronzeRim(0, 0, 690, 350, 10, 3)
  );
}

function nobody(): string {
  return (
    hollow(6, 6, 188, 188, 94, '#4a3a30') +
    `<g opacity=".75">${glyph('ninja-heroic-stance', 34, 28, 132, '#a98d6a')}</g>`
  );
}

function pedestal(): string {
  const stone = down('#e2c88f', '#a9783f', '#5d3819');
  // The lid is centred on y 20, the upper edge of the block, and hides it; the blurred shadow is
  // centred on the lower edge at 52.
  return (
    `<ellipse cx="100" cy="52" rx="94" ry="10" fill="${palette.nightDeep}" opacity=".45" filter="${blur(3)}"/>` +
    box(14, 20, 172, 32, 8, `fill="${stone}" stroke="${palette.nightDeep}" stroke-width="2.5"`) +
    `<ellipse cx="100" cy="20" rx="88" ry="15" fill="${down('#fbeec4', '#d6b06a')}" stroke="${palette.nightDeep}" stroke-width="2.5"/>`
  );
}
