/*
 * Paints the season pass as SVG text. The exported function hands each body, with its file name
 * and size, to picture and returns the list. The banner is composed in layers by a function of its
 * own, while the two small shapes are written in place.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { across, down, emboss, round, shadow } from '../paint';
import { ridge } from '../scenery/land';
import { box, bronzeRim, cloud, materials, palette } from '../theme';

/** An evening over the hills, and the drum that calls to battle before it. */
function banner(): string {
  const range = (seed: number, top: number, peak: number, color: string) =>
    ridge({ seed, width: 638, top, foot: 160, color, haze: '#e8a060', peak, steep: 0.3 });
  // SVG paints in written order, so sky, sun, far hills, near hills, clouds and shade lie over one
  // another. The clip holds them to the rounded card; drum and rim follow after its group and are
  // not cut by it.
  return (
    `<clipPath id="card"><rect x="3" y="3" width="632" height="150" rx="10"/></clipPath><g clip-path="url(#card)">` +
    `<rect width="638" height="160" fill="${down('#3b1626', '#93332a 55%', '#e58a46')}"/>` +
    `<circle cx="92" cy="78" r="74" fill="${round('#ffe3a0', '#ffb45a88 55%', '#ffb45a00')}"/>` +
    `${range(5, 60, 70, '#7a2c2c')}${range(12, 96, 50, '#431a1e')}` +
    `${cloud(330, 30, 1, '#ffd98a22')}${cloud(430, 92, 0.8, '#ffd98a22')}` +
    `<rect x="390" width="248" height="160" fill="${across('#2a0f1400', '#2a0f14aa')}"/></g>` +
    relief('drum', 32, 12, 128, '#d9583c') +
    bronzeRim(3, 3, 632, 150, 10, 3)
  );
}

/** The season pass. */
export function passPictures(): Picture[] {
  // The hexagon of point.png is drawn twice: the bronze stroke, 3 wide, leaves 1 unit of the dark
  // one, 5 wide, showing outside it.
  return [
    picture('banner.png', 638, 158, banner()),
    picture(
      'paid.png',
      60,
      60,
      box(
        2,
        2,
        56,
        56,
        10,
        `fill="${down('#ffe7a6', '#f0bd5c')}" stroke="#b07a2c" stroke-width="2"`,
      ),
    ),
    picture(
      'point.png',
      72,
      56,
      `<path d="M10 4H62L70 28L62 52H10L2 28Z" fill="${materials.lacquer}" stroke="${palette.nightDeep}" stroke-width="5" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
        `<path d="M10 4H62L70 28L62 52H10L2 28Z" fill="${materials.lacquer}" stroke="${materials.bronze}" stroke-width="3" filter="${emboss(1, 0.3, 0.3)}"/>`,
    ),
  ];
}
