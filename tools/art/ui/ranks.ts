/*
 * Draws the medals of rank lists and the stamps on attributes, each kind from one template. The
 * exported lists supply file name, text and one base colour, and the templates derive their shades
 * from that colour with tint. A new medal or stamp therefore needs just another entry.
 */
import { tint } from '../color';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { ball, down, emboss, shadow } from '../paint';
import { materials, palette } from '../theme';

/** The medals of the first three in rank lists: gold, silver and bronze. */
export function medals(): Picture[] {
  return [
    medal('mark_1st.png', '1', '#f0b53c'),
    medal('mark_2nd.png', '2', '#b9c4cf'),
    medal('mark_3rd.png', '3', '#c9814a'),
  ];
}

function medal(name: string, rank: string, metal: string): Picture {
  // The ribbon starts at 34, well inside the disc that is painted over it and ends at 60, so that
  // only the tails down to 69 hang out.
  const ribbon = 'M20 34L12 66L24 61L32 69L36 44L40 69L48 61L60 66L52 34Z';
  const deep = tint(metal, -0.5);
  // The circles shrink from 29 to 27 to 20, which leaves a dark edge of 2 and a metal rim of 7
  // around the face.
  return picture(
    name,
    72,
    72,
    `<path d="${ribbon}" fill="${materials.lacquer}" stroke="${palette.nightDeep}" stroke-width="2" stroke-linejoin="round"/>` +
      `<g filter="${shadow(2, 1.5, palette.nightDeep, 0.6)}"><circle cx="36" cy="31" r="29" fill="${palette.nightDeep}"/></g>` +
      `<circle cx="36" cy="31" r="27" fill="${down(tint(metal, 0.65), metal, deep)}" filter="${emboss(2, 0.5, 0.35)}"/>` +
      `<circle cx="36" cy="31" r="20" fill="${ball(tint(metal, 0.5), metal, deep)}" stroke="${deep}" stroke-width="1.5"/>` +
      lettering(rank, 36, 44, {
        size: 38,
        fill: palette.cream,
        stroke: tint(metal, -0.75),
        width: 5,
      }),
  );
}

/** Stamps on attributes that cannot rise further. */
export function seals(): Picture[] {
  return [seal('tx_wanmei.png', '完美', '#d9572f'), seal('tx_jizhi.png', '极致', '#8a5cc9')];
}

function seal(name: string, text: string, color: string): Picture {
  const rim = 'M10 3H86L93 10V30L86 37H10L3 30V10Z';
  // The shadow belongs to the plate's group; the text follows outside it and casts none through
  // this filter.
  return picture(
    name,
    96,
    42,
    `<g filter="${shadow(1.5, 1.2, palette.nightDeep, 0.6)}">` +
      `<path d="${rim}" fill="${down(tint(color, 0.2), color, tint(color, -0.4))}" stroke="${palette.bronze}" stroke-width="2.4"/></g>` +
      lettering(text, 48, 29, { size: 26, spacing: 2 }),
  );
}
