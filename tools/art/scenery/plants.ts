/*
 * Turns a few numbers into SVG strings for plants. Each plant is drawn at a fixed size of its own,
 * with its foot or root near (0, 0) and negative y pointing up, and one scale transform brings it
 * to the size asked for. The stream made from the seed is handed on to the helpers, so the order
 * of their calls settles the shapes.
 */
import { tint } from '../color';
import { randomFrom } from '../random';

/** A bent old pine: trunk and flat clouds of needles. It stands at (0, 0) and leans to the right. */
export function pine(height: number, color: string, bark: string, seed = 1): string {
  const random = randomFrom(seed);
  // The shapes below are drawn about 200 units high, so a height of 90 gives a scale of 0.45.
  const s = height / 200;
  const trunk =
    'M-9 0C-6-40-16-70-2-104C8-130 30-140 38-176L44-174C40-136 18-124 12-100C4-70 12-40 11 0Z' +
    'M2-92C-20-104-40-102-62-118L-60-122C-38-110-18-112 8-104Z' +
    'M14-120C40-118 58-128 86-126L86-122C60-120 42-108 12-110Z';
  const tufts: [number, number, number][] = [
    [-66, -126, 40],
    [-34, -116, 30],
    [90, -132, 42],
    [58, -128, 30],
    [40, -184, 46],
    [8, -158, 34],
    [70, -164, 30],
  ];
  // Tufts share one stream and take thirty numbers each, so a tuft added in the middle of the list
  // reshapes those after it.
  const needles = tufts.map(([x, y, r]) => tuft(x, y, r, color, random)).join('');
  return `<g transform="scale(${s})"><path d="${trunk}" fill="${bark}" stroke="${tint(bark, -0.4)}" stroke-width="1"/>${needles}</g>`;
}

function tuft(x: number, y: number, r: number, color: string, random: () => number): string {
  // Three layers from dark to light, each narrower, flatter and higher than the one under it: for
  // r = 40 the half widths are 40, 34.4 and 28.8.
  const layers = [-0.35, 0, 0.22].map((shade, i) => {
    const ry = r * (0.42 - i * 0.09);
    const bumps = 9;
    let path = '';
    for (let k = 0; k <= bumps; k++) {
      // Between π and 2π the sine does not rise above zero, so the points run from left to right
      // over the top only.
      const angle = Math.PI + (k / bumps) * Math.PI;
      const px = x + Math.cos(angle) * r * (1 - i * 0.14);
      const py = y - i * r * 0.1 + Math.sin(angle) * ry * (0.85 + random() * 0.3);
      path +=
        k === 0
          ? `M${px.toFixed(1)} ${py.toFixed(1)}`
          : `Q${(px - r * 0.14).toFixed(1)} ${(py - r * 0.16).toFixed(1)} ${px.toFixed(1)} ${py.toFixed(1)}`;
    }
    return `<path d="${path}Q${x} ${y + r * 0.2} ${x - r * (1 - i * 0.14)} ${y}Z" fill="${tint(color, shade)}"/>`;
  });
  return layers.join('');
}

/** Blossom on a bough that reaches into the picture from (0, 0) to the right. */
export function bough(length: number, petals: string, bark: string, seed = 2): string {
  const random = randomFrom(seed);
  const s = length / 300;
  const wood =
    'M-10-8C60-20 110 10 170-4C210-14 250-10 300-30L301-27C250-4 214-2 176 8C120 24 60 2-10 12Z' +
    'M96 2C110 30 140 40 160 70L156 72C134 48 104 40 86 6Z' +
    'M186-4C206-30 214-48 240-64L242-61C222-42 214-22 200-2Z' +
    'M40-12C56-36 80-46 92-70L95-69C88-42 66-30 54-8Z';
  const places: [number, number][] = [
    [300, -30],
    [262, -16],
    [242, -64],
    [222, -40],
    [160, 72],
    [140, 46],
    [120, 14],
    [196, -8],
    [94, -70],
    [74, -42],
    [56, -6],
    [170, 0],
    [282, -24],
  ];
  // Four flowers gather around each place, up to 17 units aside and 15 up or down. A turn below 72
  // is enough, since five petals 72 degrees apart repeat after that.
  const flowers = places.flatMap(([x, y]) =>
    Array.from({ length: 4 }, () =>
      flower(
        x + (random() - 0.5) * 34,
        y + (random() - 0.5) * 30,
        4 + random() * 6,
        petals,
        random() * 72,
      ),
    ),
  );
  return `<g transform="scale(${s})"><path d="${wood}" fill="${bark}"/>${flowers.join('')}</g>`;
}

export function flower(x: number, y: number, r: number, color: string, turn = 0): string {
  // The petals set no fill and take the colour of the group; only the centre has its own.
  const leaves = [0, 72, 144, 216, 288]
    .map(
      (angle) =>
        `<ellipse cx="0" cy="${-r * 0.62}" rx="${r * 0.44}" ry="${r * 0.56}" transform="rotate(${angle + turn})"/>`,
    )
    .join('');
  return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)})" fill="${color}">${leaves}<circle r="${r * 0.24}" fill="#f5d27a"/></g>`;
}

/** A round broad-leaved tree for gardens and streets. */
export function tree(height: number, color: string, bark: string, seed = 1): string {
  const random = randomFrom(seed);
  const s = height / 160;
  // The order matters: dark, low balls come first and the light ones near the top cover them.
  const balls: [number, number, number, number][] = [
    [-34, -92, 32, -0.3],
    [34, -88, 34, -0.3],
    [0, -84, 36, -0.34],
    [-20, -116, 34, -0.1],
    [24, -118, 34, -0.08],
    [2, -134, 28, 0.08],
    [-26, -124, 18, 0.2],
    [14, -138, 16, 0.26],
  ];
  const crown = balls
    .map(
      ([x, y, r, shade]) => `<path d="${leafBall(x, y, r, random)}" fill="${tint(color, shade)}"/>`,
    )
    .join('');
  return `<g transform="scale(${s})"><path d="M-9 0C-4-30-8-50-4-80H6C6-50 8-26 12 0Z" fill="${bark}"/>${crown}</g>`;
}

function leafBall(x: number, y: number, r: number, random: () => number): string {
  const bumps = 11;
  let path = '';
  // Runs up to and including bumps, so the last arc ends where the first point lies.
  for (let i = 0; i <= bumps; i++) {
    const angle = (i / bumps) * Math.PI * 2;
    const px = (x + Math.cos(angle) * r).toFixed(1);
    const py = (y + Math.sin(angle) * r * 0.86).toFixed(1);
    // Neighbouring points lie about 0.56 r apart, so a radius from 0.28 r makes each arc nearly a
    // half circle. SVG itself enlarges a radius that is too small to span the gap.
    const bump = (r * (0.28 + random() * 0.1)).toFixed(1);
    path += i === 0 ? `M${px} ${py}` : `A${bump} ${bump} 0 0 1 ${px} ${py}`;
  }
  return `${path}Z`;
}
