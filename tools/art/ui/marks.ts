/*
 * Draws the many small signs laid over other pictures: locks, dots, stars, arrows, shades, stamps
 * and the pointing marks of the tutorial. marks() joins the groups into one flat list, and each
 * group repeats a shape through a small local function that takes only what differs, such as name,
 * colour or angle. Most shapes keep a margin to the edge of their picture, because strokes and
 * shadows reach beyond the outline and would otherwise be cut off.
 */
import { tint } from '../color';
import { glyph, relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, ball, blur, down, emboss, round, shadow } from '../paint';
import { box, bronzeRim, materials, palette } from '../theme';

/** Small signs on icon cells, buttons and rows. */
export function marks(): Picture[] {
  return [
    ...cellMarks(),
    ...stars(),
    ...arrows(),
    picture('img_red_dot.png', 26, 26, dot(13)),
    picture(
      'img_number_dot.png',
      36,
      28,
      box(
        2,
        2,
        32,
        23,
        11.5,
        `fill="${palette.nightDeep}" filter="${shadow(1, 1, palette.nightDeep)}"`,
      ) +
        box(3.5, 3.5, 29, 20, 10, `fill="${materials.cinnabar}"`) +
        box(3.5, 3.5, 29, 20, 10, 'fill="none" stroke="#ffe3c4" stroke-width="1.4"'),
    ),
    stamp('img_pdz.png', '佩戴中', '#3f8f6a'),
    stamp('img_wjh.png', '未激活', '#8a7a68'),
    // What lies under the feet of a figure.
    picture(
      'touying.png',
      150,
      36,
      `<ellipse cx="75" cy="18" rx="73" ry="17" fill="${round('#000000a0', '#00000070 50%', '#00000000')}"/>`,
    ),
    picture('star.png', 22, 22, relief('round-star', 1, 0, 20, '#e0a23a')),
    ...tutorialMarks(),
  ];
}

/** A seal beside a title. */
function stamp(name: string, text: string, color: string): Picture {
  // Returns a finished picture, unlike the stamp() of ./battle, which gives only the drawing. The
  // size is fixed, made for three characters of 23, about 69 of the 86 inside the frame.
  return picture(
    name,
    92,
    44,
    box(3, 4, 86, 36, 8, `fill="none" stroke="${color}" stroke-width="2.6"`) +
      caption(text, 46, 30, 23, color),
  );
}

/**
 * The argument moves the centre only; the radii are fixed. With 13 in a picture of 26, the dark
 * disc of 10.5 leaves 2.5 around it for the shadow.
 */
function dot(c: number): string {
  return (
    `<circle cx="${c}" cy="${c}" r="10.5" fill="${palette.nightDeep}" filter="${shadow(1, 1, palette.nightDeep)}"/>` +
    `<circle cx="${c}" cy="${c}" r="9" fill="${ball('#ff9a80', '#e2382a 45%', '#931a12')}" stroke="#ffe3c4" stroke-width="1.6"/>`
  );
}

function cellMarks(): Picture[] {
  // The small padlock is drawn 26 wide from x = -1 in a picture 24 wide, so its square hangs over
  // by 1 on both sides. Of the two shades, di_jianbian1.png fades out on the left only and
  // di_jianbian.png at both ends.
  return [
    picture('art_lock.png', 24, 28, relief('padlock', -1, 1, 26, '#d9a24a')),
    picture('img_lock.png', 64, 68, relief('padlock', 2, 3, 60, '#c9a468')),
    picture(
      'tx_xian.png',
      26,
      22,
      box(
        1,
        1,
        24,
        20,
        5,
        `fill="${materials.cinnabar}" stroke="${palette.nightDeep}" stroke-width="1.4"`,
      ) + caption('限', 13, 17, 16, palette.cream),
    ),
    picture(
      'di_jianbian1.png',
      96,
      28,
      // It ends at the inner edge of the cell's frame, which reaches further than the picture.
      box(0, 0, 88, 22, 0, `fill="${across('#12080600', '#120806cc 60%', '#120806e6')}"`),
    ),
    picture(
      'di_jianbian.png',
      96,
      26,
      box(0, 0, 96, 26, 0, `fill="${across('#12080600', '#120806b0 55%', '#12080600')}"`),
    ),
    picture(
      'suipian.png',
      30,
      30,
      `<circle cx="15" cy="15" r="13.5" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.6" filter="${emboss(1.5, 0.4, 0.4)}"/>` +
        glyph('puzzle', 6, 6, 18, palette.cream),
    ),
  ];
}

/**
 * Stars of rising worth: gold, ruby and jade ones, then the moon. They stand in rows that overlap,
 * so each has room around it.
 */
function stars(): Picture[] {
  // The sign of 24 stands at 6, which leaves 6 on each side of the 36. The moon keeps the same
  // measures and only swaps the sign.
  const star = (name: string, color: string, sign = 'round-star') =>
    picture(name, 36, 36, relief(sign, 6, 6, 24, color));
  return [
    star('img_star.png', '#f0b53c'),
    star('img_star1.png', '#e5533f'),
    star('img_star2.png', '#a56be0'),
    star('img_star_gray.png', '#6f6257'),
    star('img_moon.png', '#8fd0ea', 'moon'),
  ];
}

function arrows(): Picture[] {
  // The outline is built from w and h, so one path serves all sizes: for 26 by 30 the tip is at 13
  // 2, the shoulders lie at y = 15 and the shaft runs from x = 7.8 to 18.2. The turn is on the
  // path itself, so the gradient turns with it and the downward arrow is light at its tip too.
  const up = (name: string, w: number, h: number, color: string, angle = 0) =>
    picture(
      name,
      w,
      h,
      `<path transform="rotate(${angle} ${w / 2} ${h / 2})" d="M${w / 2} 2L${w - 2} ${h * 0.5}H${w * 0.7}V${h - 3}H${w * 0.3}V${h * 0.5}H2Z" stroke-linejoin="round" ` +
        `fill="${down(tint(color, 0.5), color, tint(color, -0.3))}" stroke="${palette.nightDeep}" stroke-width="1.8"/>`,
    );
  // Angles count clockwise from up, around the middle of a square picture, so all quarter turns
  // fit. At 90 the tip moves from 22 8 to 36 22.
  const turn = (name: string, angle: number) =>
    picture(
      name,
      44,
      44,
      `<g transform="rotate(${angle} 22 22)" filter="${shadow(2, 1.5, palette.nightDeep, 0.6)}">` +
        `<path d="M22 8L39 25L32 32L22 22L12 32L5 25Z" fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="2" stroke-linejoin="round"/></g>`,
    );
  return [
    up('upjiantou.png', 26, 30, '#52b34c'),
    up('downjiantou.png', 26, 30, '#e5533f', 180),
    up('upjiantou1.png', 20, 22, '#52b34c'),
    up('jt_up2.png', 20, 22, '#3f8fe0'),
    turn('arrow_up.png', 0),
    turn('arrow_right.png', 90),
    turn('arrow_down.png', 180),
    turn('arrow_left.png', 270),
    moreMark(),
  ];
}

/** Says that a list goes on below: flat, for the gap there. The soft shade keeps it apart from both sides. */
function moreMark(): Picture {
  // These attributes go to the pill alone, so the blur softens the ground while the arrow above it
  // stays sharp.
  const shade = `fill="${palette.nightDeep}" fill-opacity=".85" filter="${blur(2)}"`;
  const arrow = 'M32 16L12 8V4L32 11L52 4V8Z';
  const gold = down('#fff1c9', '#e9b95c');
  const pill = box(7, 3, 50, 14, 7, shade);
  return picture('more_mark.png', 64, 20, `${pill}<path d="${arrow}" fill="${gold}"/>`);
}

/** The hand points to the upper left, where its tip touches. */
function hand(): string {
  const sleeve = 'M66 74L92 52L108 88L84 108Z';
  const palm =
    'M8 8C14 2 22 4 26 10L46 36C50 30 58 30 60 36C66 32 72 36 74 42C80 40 86 46 86 52L92 66C94 78 84 92 72 94C58 94 48 84 42 74L30 60C26 54 34 46 42 50L46 54L10 20C6 16 5 11 8 8Z';
  // The group carries stroke and shadow, so all parts share one outline and cast a single shadow.
  // Sleeve, cuff and palm overlap in this order, and the palm hides the end of the cuff. The
  // finger lines come last and set their own thinner stroke.
  return (
    `<g filter="${shadow(3, 3, palette.nightDeep, 0.5)}" stroke="${palette.ink}" stroke-width="3" stroke-linejoin="round">` +
    `<path d="${sleeve}" fill="${materials.lacquer}"/><path d="M62 76L90 50L95 60L69 86Z" fill="${palette.bronze}"/>` +
    `<path d="${palm}" fill="${down('#ffe9d0', '#f3c79c')}"/>` +
    '<path d="M46 36L54 48M60 36L66 50M74 42L77 54" fill="none" stroke-width="2.4" stroke-linecap="round"/></g>'
  );
}

function tutorialMarks(): Picture[] {
  // The transforms of finger.png work from right to left: the hand shrinks to 84, is centred by 14
  // and then turns 45 degrees to the left. Its tip goes from 8 8 to 20 20 and ends near 5 56,
  // pointing left. Without the shrinking, the turn would carry it out of the picture. In
  // img_zhezhao.png, evenodd cuts the round hole out of the square; the hole is made of two half
  // arcs because one arc that ends where it starts draws nothing. The shaded circle of 83 overlaps
  // the hole of 82, so no bright seam is left.
  return [
    picture('img_finger.png', 112, 112, hand()),
    picture(
      'finger.png',
      112,
      112,
      `<g transform="rotate(-45 56 56) translate(14 14) scale(.75)">${hand()}</g>`,
    ),
    picture(
      'img_guangquan.png',
      140,
      140,
      `<circle cx="70" cy="70" r="56" fill="none" stroke="#ffe08a" stroke-width="12" opacity=".55" filter="${blur(5)}"/>` +
        '<circle cx="70" cy="70" r="56" fill="none" stroke="#fff6cf" stroke-width="4"/>' +
        '<circle cx="70" cy="70" r="44" fill="none" stroke="#ffe08a" stroke-width="2" opacity=".7"/>',
    ),
    picture(
      'img_zhezhao.png',
      180,
      180,
      `<path fill-rule="evenodd" d="M0 0H180V180H0ZM90 8A82 82 0 1 0 90 172A82 82 0 1 0 90 8Z" fill="#18171b" opacity=".8"/>` +
        `<circle cx="90" cy="90" r="83" fill="${round('#18171b00 82%', '#18171bcc')}"/>` +
        '<circle cx="90" cy="90" r="80" fill="none" stroke="#f6d98c" stroke-width="3" opacity=".85"/>',
    ),
    picture(
      'sbtn_tiaoguo.png',
      116,
      48,
      box(2, 2, 112, 42, 21, `fill="${materials.night}" opacity=".9"`) +
        bronzeRim(2, 2, 112, 42, 21, 2) +
        caption('跳过', 48, 31, 22, palette.cream) +
        `<path d="M76 16L86 23L76 30ZM88 16L98 23L88 30Z" fill="${palette.bronzeLight}"/>`,
    ),
    picture(
      'jiugongdi1.png',
      40,
      40,
      box(0.5, 0.5, 39, 39, 5, `fill="#21130feb" stroke="${palette.bronze}" stroke-width="1.6"`),
    ),
    picture(
      'jiugongtou1.png',
      24,
      16,
      `<path d="M1 0L12 15L23 0Z" fill="#21130f"/><path d="M1 0L12 15L23 0" fill="none" stroke="${palette.bronze}" stroke-width="1.6"/>`,
    ),
  ];
}
