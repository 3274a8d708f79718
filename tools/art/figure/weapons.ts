/*
 * Draws the weapon of a figure, by looking up one function in a table keyed by the kind of weapon.
 * The drawings know nothing of the figure's place: negative y runs up from the grip and positive y
 * below it. figureParts then turns the result by 12 degrees and moves it to the armed hand. Its
 * box reaches 96 to the left of the grip, 140 to the right, 182 above and 118 below, so a larger
 * weapon needs a larger box there.
 */
import { tint } from '../color';
import type { Look, Weapon } from './Look';
import { bead, disc, group, line, patch, solid } from './pen';

const steel = '#d5dde2';
const gold = '#d9a441';
const wood = '#7a4a26';

/** Each weapon stands upright with the grip at (0, 0). */
const shapes: Record<Weapon, (look: Look) => string> = {
  none: () => '',
  sword: ({ trim }) =>
    solid('M-5-12L-5-118L0-134L5-118L5-12Z', steel, 4) +
    line('M0-16V-122', tint(steel, -0.25), 1.6) +
    solid('M-15-16Q0-6 15-16L13-6Q0 0-13-6Z', gold, 2) +
    solid('M-4-4H4V22H-4Z', wood, 2) +
    bead(0, 25, 5, gold) +
    line('M0 30Q6 42-2 54', trim, 4),
  // The shaft is drawn twice, because line has no outline of its own: width 9 in dark under width
  // 5 in wood leaves a rim of 2 on each side. The other shafts are made the same way.
  spear: ({ trim }) =>
    line('M0 96V-128', '#2b1712', 9) +
    line('M0 94V-126', wood, 5) +
    solid('M-9-126L0-176L9-126L0-118Z', steel, 4) +
    solid('M-11-120Q0-106 11-120L8-92Q0-104-8-92Z', trim, 2),
  staff: () =>
    line('M0 96V-120', '#2b1712', 10) +
    line('M0 94V-120', wood, 6) +
    solid('M-18-128C-26-156-10-172 0-174C10-172 26-156 18-128C14-142-14-142-18-128Z', gold, 3) +
    bead(0, -146, 10, '#5cc6a0') +
    line('M-16-128V-108M16-128V-108', '#c8352b', 3),
  fan: ({ trim, under }) => {
    // The folds stop at radius 62, just inside the edge at 64, and keep within the sides at 64
    // degrees left and right.
    const folds = [-50, -30, -10, 10, 30, 50].map((a) => `M0 0L${at(a, 62)}`).join('');
    // The leaf spans 128 degrees, less than half a circle, so the large-arc flag stays 0. The
    // trim's band goes out along radius 64 with sweep 1 and back along radius 54 with sweep 0;
    // with equal flags its inner edge would bulge the wrong way.
    return (
      solid(`M0 0L${at(-64, 64)}A64 64 0 0 1 ${at(64, 64)}Z`, under, 4) +
      patch(
        `M${at(-64, 64)}A64 64 0 0 1 ${at(64, 64)}L${at(64, 54)}A54 54 0 0 0 ${at(-64, 54)}Z`,
        trim,
      ) +
      line(folds, '#9c7b4a', 1.6) +
      bead(0, 0, 4, gold)
    );
  },
  // The string comes first so that the bow covers its ends. The curve stands there twice, for rim
  // and wood, and both copies must change together.
  bow: () =>
    line('M14-96Q-2 0 14 96', '#e9dfc8', 1.8) +
    line('M14-96C-18-84-34-44-22-18Q-16 0-22 18C-34 44-18 84 14 96', '#2b1712', 10) +
    line('M14-96C-18-84-34-44-22-18Q-16 0-22 18C-34 44-18 84 14 96', '#a5372a', 6) +
    line('M-21-16Q-16 0-21 16', gold, 7),
  // SVG applies the rightmost transform first: the lute is shifted, then turned about the grip.
  lute: () =>
    group(
      solid('M-5-40H5V-104H-5Z', wood, 2) +
        solid(
          'M0 52C-40 52-38 10-22-12C-14-24-8-32-5-42H5C8-32 14-24 22-12C38 10 40 52 0 52Z',
          '#c07a35',
          7,
        ) +
        line('M-3-98V36M3-98V36', '#f2e2bd', 1.3) +
        solid('M-12 34H12V40H-12Z', wood, 0) +
        line('M-14-96H14M-14-86H14', '#2b1712', 4),
      'rotate(-24) translate(-6 -6)',
    ),
  gourd: ({ trim }) =>
    solid(
      'M0 46C-30 46-34 10-14 0C-24-14-16-34 0-34C16-34 24-14 14 0C34 10 30 46 0 46Z',
      '#cf8a3a',
      7,
    ) +
    solid('M-5-34H5V-46H-5Z', wood, 1) +
    line('M-13 0Q0 8 13 0', trim, 5) +
    line('M-12 18Q-14 28-8 34', '#f3c987', 4),
  brush: () =>
    line('M0 60V-70', '#2b1712', 11) +
    line('M0 58V-70', '#a9793c', 7) +
    solid('M-8-72H8V-84H-8Z', gold, 2) +
    solid('M-9-84C-12-104-4-114 0-130C4-114 12-104 9-84Z', '#2d2a33', 3),
  axe: () =>
    line('M0 70V-96', '#2b1712', 10) +
    line('M0 68V-96', wood, 6) +
    solid(
      'M-4-92C-40-104-52-74-46-48C-34-60-18-62-4-58ZM4-92C40-104 52-74 46-48C34-60 18-62 4-58Z',
      steel,
      5,
    ) +
    bead(0, -76, 6, '#c8352b'),
  // The bent stick starts at the grip and ends at (36, -56). The lantern hangs from that point, so
  // its parts are centred on x 36.
  lantern: () =>
    line('M0 10V-60Q24-74 36-56', wood, 5) +
    line('M36-56V-40', gold, 2) +
    solid('M18-38C8-22 8 0 18 12H54C64 0 64-22 54-38Z', '#e0472f', 5) +
    patch('M28-30C22-16 22-6 28 6H44C50-6 50-16 44-30Z', '#ffd98a', 0.75) +
    solid('M20-42H52V-36H20ZM20 10H52V16H20Z', gold, 0) +
    line('M36 16V34', '#e0472f', 4),
  // This turn adds to the 12 degrees from figureParts, so the umbrella leans 38 degrees in the
  // hand.
  umbrella: ({ trim }) =>
    group(
      line('M0 40V-120', '#2b1712', 8) +
        line('M0 38V-120', '#a9793c', 4) +
        solid(
          'M-74-108Q-42-160 0-166Q42-160 74-108Q55-119 37-108Q18-119 0-108Q-18-119-37-108Q-55-119-74-108Z',
          trim,
          6,
        ) +
        line('M0-164L-37-110M0-164V-110M0-164L37-110', tint(trim, -0.35), 2),
      'rotate(26)',
    ),
  // Unlike the others it is drawn lying along the x axis and then turned. With the 12 degrees from
  // figureParts its long end rises by 22.
  flute: () =>
    group(
      line('M-30 0H84', '#2b1712', 10) +
        line('M-29 0H83', '#4f9a78', 6.5) +
        [6, 20, 34, 48].map((x) => disc(x, 0, 1.8, '#17332a', 0)).join('') +
        line('M80 4Q86 18 78 30', '#c8352b', 4),
      'rotate(-34)',
    ),
  whisk: () =>
    line('M0 28V-50', '#2b1712', 8) +
    line('M0 27V-50', wood, 5) +
    solid(
      'M-5-50C-12-92 22-110 46-76C56-50 48-20 56 6C36-2 34-30 24-52C16-66 8-60 5-50Z',
      '#f5f2ea',
      4,
    ) +
    line('M8-64Q34-76 44-16M4-58Q26-80 36-30', '#c9c4b6', 1.6),
  ladle: () =>
    line('M0 50V-84', '#2b1712', 9) +
    line('M0 48V-84', wood, 5.5) +
    solid('M-24-104C-24-76 24-76 24-104C10-112-10-112-24-104Z', steel, 5) +
    line('M-22-103Q0-94 22-103', '#5b616e', 2),
};

export function weapon(look: Look): string {
  return shapes[look.weapon](look);
}

/** A point on a circle about the grip, the angle counted from straight up. */
function at(degrees: number, radius: number): string {
  // Sine gives x and the negated cosine gives y, since y grows downwards in SVG. So 0 degrees at
  // radius 64 gives "0.0 -64.0", and 64 degrees gives "57.5 -28.1", up and to the right.
  const angle = (degrees * Math.PI) / 180;
  return `${(Math.sin(angle) * radius).toFixed(1)} ${(-Math.cos(angle) * radius).toFixed(1)}`;
}
