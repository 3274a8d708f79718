/*
 * Draws what a figure wears on its head, by looking up one function in a table keyed by the kind
 * of head-dress. Each function gets the whole look, because some take their colours from robe,
 * trim, hair or skin, and pin and horns also depend on the hair style. Coordinates are those of
 * the whole figure, so the result needs no further shift. Callers put it after the front hair,
 * which it therefore covers.
 */
import { tint } from '../color';
import type { HeadDress, Look } from './Look';
import { bead, disc, group, line, solid } from './pen';

const gold = '#e0ad4b';

const shapes: Record<HeadDress, (look: Look) => string> = {
  none: () => '',
  crown: () =>
    solid('M-32-284L-38-322L-18-304L4-342L26-304L46-322L40-284Q4-272-32-284Z', gold, 5) +
    solid('M-34-282Q4-268 42-282L42-292Q4-280-34-292Z', '#b5772a', 1) +
    bead(4, -302, 7, '#c8352b') +
    bead(-20, -298, 4, '#3f9b7a') +
    bead(28, -298, 4, '#3f9b7a'),
  // The dark line of width 6 under the gold one of width 3 leaves a rim of 1.5 on each side.
  pin: ({ hairStyle }) =>
    group(
      line('M-34-316L44-302', '#6b4a1c', 6) +
        line('M-34-316L44-302', gold, 3) +
        bead(-37, -317, 5.5, '#4fb08a') +
        line('M-37-311v10', gold, 2) +
        bead(-37, -298, 3, '#c8352b'),
      // Through the knot where there is one, else into the hair on the side.
      hairStyle === 'topknot' || hairStyle === 'high' ? '' : 'translate(-4 34) rotate(-14 4 -296)',
    ),
  scholar: ({ robe }) => {
    const cloth = tint(robe, -0.45);
    return (
      solid('M-44-272L-34-330Q4-342 42-330L52-272Q4-290-44-272Z', cloth, 6) +
      solid('M-46-268Q4-288 54-268L53-282Q4-302-45-282Z', tint(cloth, 0.18), 3) +
      bead(4, -290, 5, '#7fd0b0')
    );
  },
  // The plume comes first so that the shell covers its foot. The shell's path runs over the
  // outside and back along the inside, which leaves the face open.
  helmet: ({ trim }) =>
    line('M4-336Q-8-360 18-372', '#c8352b', 9) +
    solid(
      'M-52-232C-62-290-30-330 4-336C38-330 70-290 58-232L46-240C48-262 40-268 4-268C-32-268-42-262-40-240Z',
      '#8f96a3',
      8,
    ) +
    solid('M-46-262C-30-284 38-284 54-262L52-274C36-296-28-296-44-274Z', trim, 3) +
    bead(4, -284, 7, '#c8352b') +
    line('M4-332V-292', '#5b616e', 3),
  band: ({ trim }) =>
    solid('M-49-246Q4-272 55-246L54-260Q4-286-48-260Z', trim, 3) + bead(4, -268, 5, '#f4e3b0'),
  // A blossom is drawn around (0, 0), so the shift alone decides where it sits, and the second one
  // is shrunk about its own centre.
  flower: ({ trim }) =>
    group(blossom(trim), 'translate(-34 -284)') +
    group(blossom('#f6ead6'), 'translate(-48 -266) scale(.62)'),
  straw: () =>
    solid('M-92-254Q-30-300 4-340Q38-300 100-254Q4-282-92-254Z', '#d9b871', 8) +
    line('M4-336L-50-274M4-336L-18-280M4-336L26-280M4-336L60-274', '#a07f3d', 2) +
    line('M-60-268Q4-290 68-268', '#a07f3d', 2),
  horns: ({ hairStyle }) =>
    group(
      solid('M-36-276C-60-292-62-322-46-344C-42-318-26-306-14-292Z', '#e8dcc0', 4) +
        solid('M44-276C68-292 70-322 54-344C50-318 34-306 22-292Z', '#e8dcc0', 4),
      // Without hair the skull lies lower.
      hairStyle === 'bald' ? 'translate(4 22) scale(.92 1)' : '',
    ),
  // One ear is drawn for the right side and mirrored for the left. Its tip at x 40 lands at 42
  // and, through 6 - 40, at -34, both 38 away from the middle at x 4.
  ears: ({ hair }) =>
    [1, -1]
      .map((side) =>
        group(
          solid('M14-284L40-344L58-268Z', hair, 4) + solid('M26-288L39-322L48-276Z', '#f2b8a8', 0),
          side > 0 ? 'translate(2 0)' : 'translate(6 0) scale(-1 1)',
        ),
      )
      .join(''),
  // The beads sit on the tips of the four feathers: index 0 and 3 give the outer ones at -352, the
  // two between them lie at -362.
  phoenix: () =>
    line(
      'M-20-296Q-60-330-52-352M-8-302Q-22-340-10-362M16-302Q30-340 18-362M28-296Q68-330 60-352',
      gold,
      5,
    ) +
    solid('M-30-284Q4-330 38-284Q4-296-30-284Z', gold, 4) +
    bead(4, -302, 6, '#c8352b') +
    [-52, -10, 18, 60].map((x, i) => bead(x, i % 3 === 0 ? -352 : -362, 4.5, '#4fb08a')).join('') +
    line('M-40-276v26M48-276v26', gold, 2) +
    bead(-40, -246, 3.5, '#c8352b') +
    bead(48, -246, 3.5, '#c8352b'),
  beads: ({ skin }) => [-10, 4, 18].map((x) => disc(x, -272, 2.4, tint(skin, -0.35), 0)).join(''),
};

export function headDress(look: Look): string {
  return shapes[look.headDress](look);
}

function blossom(color: string): string {
  // Five petals at steps of 72 degrees fill the circle. Each grows from (0, 0), the point that
  // rotate turns about, and the disc drawn last hides where they meet.
  const petals = [0, 72, 144, 216, 288].map((angle) =>
    group(solid('M0 0C-12-8-8-20 0-18C8-20 12-8 0 0Z', color, 2), `rotate(${angle})`),
  );
  return petals.join('') + disc(0, 0, 4, gold, 1.5);
}
