/*
 * Draws the pictures of the wishing window: the tree, the lantern buttons, the signs of the camps,
 * and outlines for heroes not yet there. The camps supply sign and colour, and the helpers turn
 * them into SVG markup on fixed canvases, so the coordinates in a helper belong to the picture
 * size given beside its call. File names carry the index of a camp in a list, so the order of
 * those lists is part of the result.
 */
import { mix, tint } from '../color';
import { glyph, relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, round, shadow } from '../paint';
import { landmarks } from '../scenery/landmarks';
import { knob } from './buttons';
import { twoStates } from './controls';
import { camps } from './emblems';

/**
 * Taken by position, so the order in the list of camps matters: a camp moved there would change
 * its name here without an error. The cast promises six entries, which the compiler doesn't check.
 */
const [fire, water, wind, thunder, sun, moon] = camps as [Camp, Camp, Camp, Camp, Camp, Camp];
type Camp = (typeof camps)[number];

/** In the order in which star summons list them. */
const bound = [fire, water, wind, thunder, moon, sun];

/** The wishing tree and its lanterns. */
export function wishPictures(): Picture[] {
  // The ring adds a 1 to the name of its disc: index 2 gives img_job2.png and img_job21.png. The
  // names stay distinct for six camps, but with twelve the disc of index 11 would take the name of
  // the ring of index 1.
  return [
    picture('tree.png', 620, 620, wishingTree()),
    picture('art_qiyuan.png', 300, 104, lettering('祈 愿', 150, 80, { size: 76 })),
    ...[fire, water, wind, thunder].map((camp, index) => lantern(`btn_camp${index}.png`, [camp])),
    lantern('btn_camp4.png', [moon, sun]),
    ...bound.flatMap((camp, index) => [
      picture(`img_job${index}.png`, 116, 116, disc(camp)),
      picture(`img_job${index}1.png`, 132, 132, ring(camp)),
    ]),
    picture('img_unknown.png', 260, 400, stranger()),
    picture('arrow.png', 120, 90, relief('fast-forward-button', 15, 0, 90, '#f3cf7a')),
    picture('empty_hero.png', 260, 400, stranger('#8d7a5a')),
    knob('btn_star.png', 76, 'star-formation'),
    knob('btn_chance.png', 72, 'perspective-dice-six-faces-random'),
    knob('btn_shop.png', 72, 'shop'),
  ];
}

function wishingTree(): string {
  // The tree's own origin is moved to 310,600 before it is scaled, so that point stays put when
  // the scale changes.
  return (
    `<ellipse cx="310" cy="330" rx="300" ry="280" fill="${round('#ffd98a88', '#ffd98a00')}"/>` +
    `<g transform="translate(310 600) scale(2.35)">${landmarks.imgWishing()}</g>`
  );
}

/** A paper lantern with the sign of its camp, or of two; the chosen one burns. */
function lantern(name: string, signs: readonly Camp[]): Picture {
  const color = signs.length > 1 ? mix(signs[0]!.color, signs[1]!.color, 0.5) : signs[0]!.color;
  const size = signs.length > 1 ? 40 : 56;
  // The signs stand side by side around the middle at 65,84. One sign of 56 starts at 37,56; two
  // signs of 40 start at 25 and 65, both at height 64.
  const marks = signs.map(({ sign }, i) =>
    glyph(sign, 65 - (size * signs.length) / 2 + i * size, 84 - size / 2, size, '#fff6df'),
  );
  return twoStates(name, 130, 170, (lit) => {
    const paper = lit
      ? down(tint(color, 0.55), color)
      : down(tint(color, -0.25), tint(color, -0.6));
    // Later parts cover earlier ones, so the light of the lit state comes first, behind the paper,
    // and the signs come last. The light has a radius of 64 around 65, which just fits the width
    // of 130.
    return (
      (lit
        ? `<circle cx="65" cy="84" r="64" fill="${round(`${tint(color, 0.5)}cc`, `${color}00`)}"/>`
        : '') +
      '<path d="M65 0V30" stroke="#c9a468" stroke-width="3"/>' +
      `<g filter="${shadow(2, 3)}"><path d="M37 34H93C118 56 118 112 93 134H37C12 112 12 56 37 34Z" fill="${paper}" stroke="#2b1712" stroke-width="2.5"/></g>` +
      `<path d="M50 36C36 62 36 106 50 132M80 36C94 62 94 106 80 132" fill="none" stroke="#00000044" stroke-width="2"/>` +
      '<path d="M38 28H92V38H38ZM38 130H92V140H38Z" fill="#d9a24a" stroke="#2b1712" stroke-width="2"/>' +
      '<path d="M58 140V166M65 140V169M72 140V166" stroke="#d9482f" stroke-width="3"/>' +
      marks.join('')
    );
  });
}

function disc({ sign, color }: Camp): string {
  return (
    `<circle cx="58" cy="58" r="52" fill="${round(tint(color, 0.35), tint(color, -0.35))}" stroke="#f3cf7a" stroke-width="5" filter="${shadow(2, 3)}"/>` +
    glyph(sign, 26, 26, 64, '#fff6df')
  );
}

function ring({ color }: Camp): string {
  // The inner edge of the bright line lies at 57 less 2.5, or 54.5, which is also the outer edge
  // of the disc's rim. The ring thus closes around the disc when both share a centre, so change
  // the radii together.
  return (
    `<circle cx="66" cy="66" r="57" fill="none" stroke="${tint(color, 0.5)}" stroke-width="12" filter="${blur(4)}"/>` +
    '<circle cx="66" cy="66" r="57" fill="none" stroke="#fff6c8" stroke-width="5"/>'
  );
}

/** The outline of somebody who has yet to come. */
function stranger(color = '#b08ae0'): string {
  // The colour gets opacity digits appended for the halo, so it has to be # and six digits.
  return (
    `<ellipse cx="130" cy="200" rx="126" ry="190" fill="${round(`${color}88`, `${color}00`)}"/>` +
    `<path d="M130 70C172 70 186 104 180 140C176 164 164 178 152 184C200 196 214 250 214 360H46C46 250 60 196 108 184C96 178 84 164 80 140C74 104 88 70 130 70Z" fill="#1c1430" opacity=".82" stroke="${color}" stroke-width="3"/>` +
    lettering('?', 130, 300, { size: 120 })
  );
}
