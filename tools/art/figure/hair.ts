/*
 * Draws a figure's hair as SVG strings in two layers, so that head and shoulders can be painted
 * between them. hairBack gives the mass behind, and hairFront gives the cap over the forehead with
 * what belongs to it. Both read the same look and use the coordinates of the whole figure, where
 * up is negative y and the head's middle lies at x 4. They share no state, so the right stacking
 * depends on the caller placing the back layer first. An empty string stands for nothing to draw.
 */
import { tint } from '../color';
import type { HairStyle, Look } from './Look';
import { disc, line, solid } from './pen';

/** The skull's outline from the left temple over the crown to the right one. */
const crown = 'M-46-222C-60-262-44-299 4-299C52-299 66-262 52-222';

/** Where the hair ends on the forehead, from the right temple back to the left one. */
const fringes: Record<HairStyle, string> = {
  topknot: 'C50-240 42-256 24-262Q4-256-14-262C-34-256-44-240-46-222Z',
  high: 'C50-240 42-254 26-260Q4-268-16-260C-34-254-44-240-46-222Z',
  loose: 'C50-236 40-250 12-264C2-244-22-238-46-222Z',
  ponytail: 'C48-238 40-246 30-252L24-240L14-254L2-239L-8-254L-22-238L-30-248Q-42-238-46-222Z',
  buns: 'C48-232 46-238 42-242L36-233L26-242L18-232L6-243L-4-232L-16-242L-24-232L-34-241L-46-222Z',
  bob: 'C50-232 46-240 42-243Q20-236 4-237Q-20-236-36-243L-46-222Z',
  wild: 'L46-240L36-228L28-250L14-232L2-254L-10-234L-22-252L-32-230L-40-244L-46-222Z',
  bald: '',
};

/** Everything of the hair that lies behind head and shoulders. */
export function hairBack({ hairStyle, hair }: Look): string {
  // The hair behind is tinted darker than the cap, so that the two layers stay apart where they
  // meet.
  const dark = tint(hair, -0.22);
  switch (hairStyle) {
    case 'loose':
      return (
        solid(
          'M-48-250C-70-200-62-130-52-88C-34-104-22-92-12-84C4-96 22-92 34-86C50-100 62-92 66-86C72-140 72-200 54-250Z',
          dark,
          6,
        ) + line('M-42-190Q-48-140-40-108M54-190Q60-140 54-106M6-150Q8-110 8-98', tint(dark, -0.3))
      );
    case 'high':
      return solid(
        'M-46-250C-62-206-54-150-40-118C-26-130 30-130 48-118C62-150 68-206 54-250Z',
        dark,
        6,
      );
    case 'ponytail':
      return (
        solid(
          'M30-290C76-300 98-262 90-212C86-180 96-160 84-132C74-150 62-160 62-190C62-224 54-250 34-262Z',
          dark,
          6,
        ) + line('M52-280Q80-262 76-206Q74-180 80-156', tint(dark, -0.3))
      );
    case 'bob':
      return solid(
        'M-48-250C-64-220-58-190-48-176C-30-166 40-166 56-176C66-190 70-220 54-250Z',
        dark,
        5,
      );
    case 'wild':
      return solid(
        'M-46-262L-74-256L-60-232L-78-214L-58-202L-68-178L-40-182L50-182L74-176L66-202L86-212L68-232L80-256L52-262Z',
        dark,
        5,
      );
    case 'buns':
      return solid(
        'M-44-230C-60-200-58-160-64-140C-50-146-42-160-38-186ZM50-230C66-200 64-160 70-140C56-146 48-160 44-186Z',
        dark,
        4,
      );
    // Topknot and bald have nothing behind the head. For the empty string figureParts leaves out
    // the whole hair piece.
    default:
      return '';
  }
}

/** The cap of hair over the forehead with its knots and side locks. */
export function hairFront({ hairStyle, hair, trim, sex }: Look): string {
  // Bald has to leave here: its fringe is empty, so the crown below would stay an open path that
  // is still filled, and shine and strands would lie on the bare skull.
  if (hairStyle === 'bald') return '';
  const shine = line('M-30-272Q4-290 40-270', tint(hair, 0.3), 5);
  const strands = line(
    'M-20-284Q-34-270-38-246M24-286Q42-272 46-248M4-290Q2-276 4-268',
    tint(hair, -0.35),
    1.8,
  );
  // The crown ends at (52, -222), where each fringe but the empty one takes over and leads back to
  // (-46, -222). Joined they make one closed outline, so a new fringe must start with a drawing
  // command and keep to both ends.
  const cap = solid(crown + fringes[hairStyle], hair, 6);
  // Later pieces cover earlier ones: the cap hides the feet of the knots, shine and strands lie on
  // the cap, and the side locks hang over its edge.
  return knots(hairStyle, hair, trim) + cap + shine + strands + sideLocks(hairStyle, hair, sex);
}

function knots(style: HairStyle, hair: string, trim: string): string {
  if (style === 'topknot') {
    return (
      solid('M-14-294C-26-330 34-330 22-294Z', hair, 5) +
      solid('M-14-300Q4-292 22-300L20-290Q4-284-12-290Z', trim, 2)
    );
  }
  if (style === 'high') {
    return (
      solid('M-22-290C-46-322-10-350 6-326C22-350 58-320 32-290Z', hair, 6) +
      line('M6-326Q4-308 6-296', tint(hair, -0.35), 2)
    );
  }
  if (style === 'ponytail') return solid('M22-296Q44-300 48-276L34-268Q34-284 20-284Z', trim, 3);
  if (style === 'buns') {
    // The buns lie 44 to either side of the middle at x 4, hence -40 and 48. The curls are
    // relative to each centre: for -40 the upper one starts at -49 and runs 18 to the right.
    return [-40, 48]
      .map(
        (x) =>
          disc(x, -288, 19, hair, 2.6) +
          line(`M${x - 9}-290q9-12 18 0M${x - 6}-283q6-7 12 0`, tint(hair, -0.35), 2) +
          disc(x, -270, 5, trim),
      )
      .join('');
  }
  return '';
}

/**
 * Loose hair is asked for first, so it gets the long locks whatever the sex. The short ones go to
 * the other female figures, even with a topknot, and to wild hair of either sex.
 */
function sideLocks(style: HairStyle, hair: string, sex: string): string {
  if (style === 'loose') {
    return (
      solid('M-45-236C-58-206-52-170-58-134C-44-146-38-176-37-206Z', hair, 3) +
      solid('M50-236C62-206 58-170 64-134C50-146 44-176 43-206Z', hair, 3)
    );
  }
  if (sex === 'female' || style === 'wild') {
    return (
      solid('M-45-236C-52-214-50-196-52-176C-42-184-38-202-38-218Z', hair, 3) +
      solid('M51-236C57-214 55-196 57-176C47-184 44-202 44-218Z', hair, 3)
    );
  }
  return '';
}
