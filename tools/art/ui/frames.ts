/*
 * Draws the frames for cells, each 106 by 106, in three shapes: square, ring and eight-sided.
 * Every shape is drawn once in a plain colour and once for each quality colour, and the position
 * in that list decides file numbers and ornament. All shapes stack a dark outline, a metal rim and
 * a sunken ground, in that order, since later SVG elements cover earlier ones.
 */
import { mix, tint } from '../color';
import { type Picture, picture } from '../Picture';
import { down, emboss, round, sunk } from '../paint';
import { box, palette } from '../theme';

/** Colours of the qualities from the lowest to the highest. */
export const qualityColors = ['#4fb07c', '#5f86d8', '#9c66c8', '#dc9a3e', '#e04a3c'];

const plain = '#8a7355';

/** The filled frames that lie under the icons of cells. */
export function qualityFrames(): Picture[] {
  // The numbers of the head files do not follow the qualities: the lowest quality gives
  // headicon5.png, the fourth headicon1.png and the highest headicon2.png. A new colour needs an
  // entry here too, or its file would be called headiconundefined.png.
  const heads = [5, 4, 3, 1, 2];
  return [
    square('icon.png', plain, 0),
    head('headicon.png', plain),
    ring('icon_yuan3.png', plain),
    ...qualityColors.flatMap((color, quality) => [
      square(`icon${quality + 1}.png`, color, quality),
      ring(`yicon${quality + 1}.png`, color),
      head(`headicon${heads[quality]}.png`, color),
    ]),
  ];
}

function metal(color: string): string {
  return down(
    tint(color, 0.62),
    tint(color, 0.18),
    tint(color, -0.42),
    tint(color, -0.1),
    tint(color, -0.55),
  );
}

function square(name: string, color: string, quality: number): Picture {
  const ground = mix(color, '#1c100c', 0.62);
  // One corner piece is drawn at the upper left and turned about the middle, 53, 53, for the other
  // three.
  const corners = [0, 90, 180, 270].map(
    (angle) =>
      `<path transform="rotate(${angle} 53 53)" d="M3.5 24V10Q3.5 3.5 10 3.5H24L18 9H13Q9 9 9 13V18Z" fill="${tint(color, 0.62)}" stroke="${palette.nightDeep}" stroke-width="1"/>`,
  );
  // Rank shows in two steps: corners appear from quality 1, so icon.png and icon1.png have none,
  // and the glow grows stronger from quality 3, which means icon4.png and icon5.png.
  return picture(
    name,
    106,
    106,
    [
      box(1, 1, 104, 104, 9, `fill="${palette.nightDeep}"`),
      box(2.5, 2.5, 101, 101, 8, `fill="${metal(color)}"`),
      `<g filter="${sunk(2, 4, 0.75)}">${box(7.5, 7.5, 91, 91, 5, `fill="${down(tint(ground, 0.12), ground)}"`)}</g>`,
      box(
        7.5,
        7.5,
        91,
        91,
        5,
        `fill="${round(`${tint(color, 0.35)}${quality > 2 ? 'bb' : '88'}`, `${color}00`)}"`,
      ),
      box(8, 8, 90, 90, 5, `fill="none" stroke="${palette.nightDeep}" stroke-width="1.2"`),
      quality > 0 ? corners.join('') : '',
    ].join(''),
  );
}

function ring(name: string, color: string): Picture {
  const ground = mix(color, '#1c100c', 0.62);
  return picture(
    name,
    106,
    106,
    `<circle cx="53" cy="53" r="52" fill="${palette.nightDeep}"/>` +
      `<circle cx="53" cy="53" r="50.5" fill="${metal(color)}"/>` +
      `<circle cx="53" cy="53" r="44" fill="${ground}" filter="${sunk(2, 4, 0.75)}"/>` +
      `<circle cx="53" cy="53" r="44" fill="${round(`${tint(color, 0.3)}99`, `${color}00`)}" stroke="${palette.nightDeep}" stroke-width="1.2"/>` +
      studs(color),
  );
}

/**
 * The centres lie 53 - 5.6 = 47.4 from the middle, so each stud covers radius 44 to 50.8 and sits
 * on the metal between the ground and the outline.
 */
function studs(color: string): string {
  return [45, 135, 225, 315]
    .map(
      (angle) =>
        `<circle transform="rotate(${angle} 53 53)" cx="53" cy="5.6" r="3.4" fill="${tint(color, 0.5)}" stroke="${palette.nightDeep}" stroke-width="1"/>`,
    )
    .join('');
}

/** Eight-sided, for heroes' heads. */
function head(name: string, color: string): Picture {
  // Gives the octagon moved inwards by the inset; for 8 the values are 8, 24.8, 81.2 and 98. The
  // factor 0.6 moves the cut corners in by about 1.13 times the inset, so the rim is nearly as
  // thick there as on the straight sides.
  const side = (inset: number) => {
    const [a, b, c, d] = [inset, 20 + inset * 0.6, 86 - inset * 0.6, 106 - inset];
    return `M${b} ${a}H${c}L${d} ${b}V${c}L${c} ${d}H${b}L${a} ${c}V${b}Z`;
  };
  const ground = mix(color, '#f0dcb4', 0.35);
  return picture(
    name,
    106,
    106,
    `<path d="${side(1)}" fill="${palette.nightDeep}"/>` +
      `<path d="${side(2.2)}" fill="${metal(color)}" filter="${emboss(1.5, 0.4, 0.4)}"/>` +
      `<path d="${side(8)}" fill="${down(tint(ground, 0.25), tint(ground, -0.3))}" filter="${sunk(2, 4, 0.6)}"/>` +
      `<path d="${side(8)}" fill="none" stroke="${palette.nightDeep}" stroke-width="1.2"/>`,
  );
}
