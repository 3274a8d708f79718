/*
 * Draws the push buttons and the round knobs as layers of SVG text, each later layer lying over
 * the earlier ones. Push buttons differ only in size and base colour, from which the shades of the
 * face are derived. `knob` and `countKnobs` share `roundKnob` and hand it the finished sign, while
 * `closeButton` builds the same rings itself and draws its cross in two strokes.
 */
import { tint } from '../color';
import { glyph } from '../icons';
import { type Picture, picture } from '../Picture';
import { down, emboss, shadow } from '../paint';
import { box, bronzeRim, cloud, materials, palette } from '../theme';

const colors = {
  orange: '#d9812f',
  yellow: '#dba53c',
  green: '#4d9a66',
  blue: '#4b86b5',
  red: '#b8402c',
};

/** Push buttons: a lacquered plate in a bronze rim. The label stands on it in white with an outline. */
export function pushButtons(): Picture[] {
  const large = { width: 190, height: 68 };
  const small = { width: 132, height: 52 };
  return [
    push('sbtn_orange.png', large, colors.orange),
    push('sbtn_huang2.png', small, colors.yellow),
    push('sbtn_green.png', large, colors.green),
    push('sbtn_green1.png', small, colors.green),
    push('sbtn_blue.png', large, colors.blue),
    push('sbtn_red.png', large, colors.red),
  ];
}

function push(
  name: string,
  { width: w, height: h }: { width: number; height: number },
  color: string,
) {
  // The body ends 6 above the lower edge, which leaves room for the shadow: a large button of 190
  // by 68 has a plate of 184 by 60. The face lies 1 further in, hence its radius of r - 1.
  const r = 12;
  const face = down(tint(color, 0.38), tint(color, 0.06), tint(color, -0.12), tint(color, -0.34));
  // The second cloud is the first one mirrored by x to w - x. Its `66` is appended as alpha, so
  // `tint` has to give a six-digit hex colour here. The rim comes last and covers the edge of the
  // face.
  return picture(
    name,
    w,
    h,
    `<g filter="${shadow(2, 2, palette.nightDeep, 0.55)}">${box(3, 2, w - 6, h - 8, r, `fill="${palette.nightDeep}"`)}</g>` +
      box(4, 3, w - 8, h - 10, r - 1, `fill="${face}" filter="${emboss(2.5, 0.45, 0.35)}"`) +
      `<path d="M14 10H${w - 14}Q${w - 16} ${h * 0.36} ${w - 34} ${h * 0.38}H34Q16 ${h * 0.36} 14 10Z" fill="#ffffff" opacity=".13"/>` +
      cloud(26, h / 2 - 1, h / 110, `${tint(color, 0.55)}66`) +
      `<g transform="translate(${w} 0) scale(-1 1)">${cloud(26, h / 2 - 1, h / 110, `${tint(color, 0.55)}66`)}</g>` +
      bronzeRim(3, 2, w - 6, h - 8, r, 3),
  );
}

/** A round bronze knob with a sign on it. */
export function knob(
  name: string,
  size: number,
  sign: string,
  face = materials.lacquer,
  color = palette.bronzeLight,
) {
  const inner = size * 0.56;
  // Centres the sign: at size 64 it is 35.84 wide and starts at 14.08. It is passed one less for y
  // because the discs of `roundKnob` are centred 1 above the middle.
  const at = size / 2 - inner / 2;
  return roundKnob(name, size, face, glyph(sign, at, at - 1, inner, color));
}

/** The knobs that change a number: by one, and to its ends. */
export function countKnobs(): Picture[] {
  const knobWith = (name: string, sign: string) => roundKnob(name, 52, materials.jade, sign);
  // The signs are drawn for a knob of 52, whose discs have their centre at (26, 25). The paths for
  // least and most mirror each other about x = 26.
  const line = (path: string) =>
    `<path d="${path}" fill="none" stroke="${palette.cream}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`;
  return [
    knobWith('btn_less.png', box(15, 22, 22, 6, 3, `fill="${palette.cream}"`)),
    knobWith('btn_more.png', line('M17 25H35M26 16V34')),
    knobWith('btn_least.png', line('M31 16L22 25L31 34M17 16V34')),
    knobWith('btn_most.png', line('M21 16L30 25L21 34M35 16V34')),
  ];
}

function roundKnob(name: string, size: number, face: string, sign: string): Picture {
  const c = size / 2;
  // The radii step down from c - 3 to c - 4 to c - 8, giving a dark edge of 1 and a bronze ring of
  // about 4. The size must therefore be above 16, or the face has no radius left.
  return picture(
    name,
    size,
    size,
    `<circle cx="${c}" cy="${c - 1}" r="${c - 3}" fill="${palette.nightDeep}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
      `<circle cx="${c}" cy="${c - 1}" r="${c - 4}" fill="${materials.bronze}"/>` +
      `<circle cx="${c}" cy="${c - 1}" r="${c - 8}" fill="${face}" stroke="${palette.nightDeep}" stroke-width="1.2" filter="${emboss(2, 0.3, 0.4)}"/>` +
      `<g filter="${shadow(1, 0.8, palette.nightDeep, 0.8)}">${sign}</g>`,
  );
}

/** A round button with a cross; turned by half a right angle it is a plus sign. */
export function closeButton(name: string, size: number, face = materials.cinnabar): Picture {
  const c = size / 2;
  // Half the span of the cross: at size 64 it is 10.88, so the arms run from x = 21.12 to 42.88.
  // The path is stroked 9 wide in dark and then 5 wide in cream, which leaves an outline of 2 on
  // each side.
  const a = size * 0.17;
  const cross = `M${c - a} ${c - 1 - a}L${c + a} ${c - 1 + a}M${c + a} ${c - 1 - a}L${c - a} ${c - 1 + a}`;
  return picture(
    name,
    size,
    size,
    `<circle cx="${c}" cy="${c - 1}" r="${c - 3}" fill="${palette.nightDeep}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>` +
      `<circle cx="${c}" cy="${c - 1}" r="${c - 4}" fill="${materials.bronze}"/>` +
      `<circle cx="${c}" cy="${c - 1}" r="${c - 8}" fill="${face}" stroke="${palette.nightDeep}" stroke-width="1.2" filter="${emboss(2, 0.35, 0.4)}"/>` +
      `<path d="${cross}" stroke="${palette.lacquerDeep}" stroke-width="9" stroke-linecap="round"/>` +
      `<path d="${cross}" stroke="${palette.cream}" stroke-width="5" stroke-linecap="round"/>`,
  );
}
