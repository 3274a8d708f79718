/*
 * Draws the layers of hero cards as separate pictures of one size, so that ground, figure and
 * frame can be laid over one another without shifting. Frame and ground of a quality come from one
 * entry of qualityColors, numbered from 1 by its place there. Colours must be written #rrggbb,
 * because mix cuts out channels by position and ground appends alpha digits.
 */
import { mix, tint } from './color';
import { readCast } from './figure/looks';
import { figure } from './figure/parts';
import { type Picture, picture } from './Picture';
import { down, emboss, fibre, round, shadow, sunk } from './paint';
import { box, palette } from './theme';
import { qualityColors } from './ui/frames';

const width = 300;
const height = 420;

/** Frames and grounds of hero cards by quality, and the figures that stand on them. */
export function cards(): Picture[] {
  return [
    ...qualityColors.flatMap((color, index) => [
      picture(`cardquality${index + 1}.png`, width, height, frame(color)),
      picture(`cardquality${index + 1}_bg.png`, width, height, ground(color)),
    ]),
    ...readCast().map((row) =>
      picture(
        `card_${row.id}.png`,
        width,
        height,
        `<g transform="translate(142 400)">${figure(row)}</g>`,
      ),
    ),
  ];
}

function frame(color: string): string {
  const metal = down(
    tint(color, 0.65),
    tint(color, 0.2),
    tint(color, -0.45),
    tint(color, 0.05),
    tint(color, -0.5),
  );
  // The even-odd fill turns this inner rectangle into a hole; ground starts at 10, so its edge
  // tucks 4 under the frame.
  const opening = `M14 14V${height - 14}H${width - 14}V14Z`;
  const outer = `M16 2H${width - 16}L${width - 2} 16V${height - 16}L${width - 16} ${height - 2}H16L2 ${height - 16}V16Z`;
  // One ornament is drawn for the top left corner and turned by its index: the second, at (300,
  // 0), turns 90 degrees, so it again points inward.
  const corners = [
    [0, 0],
    [width, 0],
    [width, height],
    [0, height],
  ].map(
    ([x, y], turn) =>
      `<g transform="translate(${x} ${y}) rotate(${turn * 90})"><path d="M4 56V4H56C52 18 34 14 32 32C14 34 18 52 4 56Z" fill="${metal}" stroke="${palette.nightDeep}" stroke-width="1.6"/>` +
      `<circle cx="20" cy="20" r="6" fill="${tint(color, 0.5)}" stroke="${palette.nightDeep}" stroke-width="1.4"/></g>`,
  );
  return (
    `<path fill-rule="evenodd" d="${outer}${opening}" fill="${metal}" stroke="${palette.nightDeep}" stroke-width="2" filter="${emboss(2, 0.4, 0.4)}"/>` +
    corners.join('')
  );
}

function ground(color: string): string {
  const deep = mix(color, '#1c100c', 0.55);
  return (
    `<g filter="${sunk(4, 10, 0.6)}">${box(10, 10, width - 20, height - 20, 6, `fill="${down(tint(deep, 0.2), deep, tint(deep, -0.4))}" filter="${fibre(40, 40, 0.16, 3)}"`)}</g>` +
    `<circle cx="150" cy="180" r="150" fill="${round(`${tint(color, 0.65)}dd`, `${tint(color, 0.3)}55 55%`, `${color}00`)}"/>` +
    `<circle cx="150" cy="180" r="104" fill="none" stroke="${tint(color, 0.7)}" stroke-width="2" opacity=".4"/>` +
    `<ellipse cx="150" cy="396" rx="96" ry="12" fill="#000000" opacity=".35" filter="${shadow(0, 2)}"/>`
  );
}
