/*
 * Builds five square portrait borders as SVG strings, each a stack of layers in which later ones
 * paint over earlier ones. Petals come before the ring so that it hides their bases; grain, scales
 * and studs come after it so that they stay visible. Ornaments are drawn once at the top of the
 * ring and turned about the centre by around.
 */
import { tint } from './color';
import { glyph } from './icons';
import { type Picture, picture } from './Picture';
import { ball, down, emboss, shadow } from './paint';
import { palette } from './theme';

const size = 120;
const c = size / 2;

/** The hole is as wide as a portrait of four fifths of the border's width. */
const inner = 48;
const outer = 58;

/** The borders of portraits: rings that lie over their edge. */
export function borders(): Picture[] {
  return [
    picture('border_wood.png', size, size, ring('#8a5a34') + grain()),
    picture(
      'border_silver.png',
      size,
      size,
      ring('#b9c4d0') + charms('#e8eef4', 'flower-emblem', 4),
    ),
    picture(
      'border_gold.png',
      size,
      size,
      ring('#e0a93c') + scales() + charms('#d8392b', 'flower-emblem', 8),
    ),
    picture(
      'border_lotus.png',
      size,
      size,
      petals(16, '#f2b8c6') + ring('#4fa58c') + charms('#f7d6de', 'lotus-flower', 6),
    ),
    picture(
      'border_phoenix.png',
      size,
      size,
      petals(24, '#e2542f') + ring('#d8452b') + scales() + charms('#f5b83a', 'fire', 8),
    ),
  ];
}

function ring(color: string): string {
  // With the even-odd rule the smaller circle cuts a hole in the larger one, which leaves the
  // portrait visible.
  const band = (from: number, to: number, fill: string) =>
    `<path fill-rule="evenodd" fill="${fill}" d="${circle(to)}${circle(from)}"/>`;
  const metal = down(tint(color, 0.55), color, tint(color, -0.45), tint(color, 0.1));
  return (
    `<g filter="${shadow(1.5, 1.5, palette.nightDeep, 0.5)}">${band(inner - 1, outer + 1, palette.nightDeep)}</g>` +
    `<g filter="${emboss(1.5, 0.4, 0.4)}">${band(inner + 0.5, outer - 0.5, metal)}</g>`
  );
}

function circle(r: number): string {
  // Two half arcs are needed because SVG draws nothing for an arc that ends where it starts.
  return `M${c - r} ${c}A${r} ${r} 0 1 0 ${c + r} ${c}A${r} ${r} 0 1 0 ${c - r} ${c}Z`;
}

function around(count: number, piece: (index: number) => string): string {
  return Array.from(
    { length: count },
    (_, index) => `<g transform="rotate(${(360 / count) * index} ${c} ${c})">${piece(index)}</g>`,
  ).join('');
}

function grain(): string {
  return around(
    12,
    (index) =>
      `<path d="M${c} ${3.5 + (index % 3)}A56 56 0 0 1 ${c + 22} ${10 + (index % 2)}" fill="none" stroke="#5b3820" stroke-width="1" opacity=".5"/>`,
  );
}

function scales(): string {
  return around(
    32,
    () =>
      `<path d="M${c - 5} 3A5.5 7 0 0 0 ${c + 5} 3" fill="none" stroke="#8a5a18" stroke-width="1.2"/>`,
  );
}

/** They look out from behind the ring. */
function petals(count: number, color: string): string {
  // At the top the ring's dark band covers y = 1 to 13, so the petal's flat base at y = 10
  // disappears under it.
  const fill = down(tint(color, 0.5), color);
  return around(
    count,
    () =>
      `<path d="M${c - 7} 10Q${c - 5} 2 ${c} 0Q${c + 5} 2 ${c + 7} 10Z" fill="${fill}" stroke="${tint(color, -0.5)}" stroke-width=".8"/>`,
  );
}

/** Studs on the ring; every other one carries a sign. */
function charms(color: string, sign: string, count: number): string {
  // An even count keeps large and small studs alternating where the circle closes; an odd one
  // would set two large studs side by side. Both sizes sit at y = 7, the middle of the band.
  return around(count, (index) =>
    index % 2 === 0
      ? `<circle cx="${c}" cy="7" r="6.5" fill="${ball(tint(color, 0.5), color, tint(color, -0.4))}" stroke="${palette.nightDeep}" stroke-width="1.2"/>` +
        glyph(sign, c - 4, 3, 8, '#fff6dc')
      : `<circle cx="${c}" cy="7" r="3.6" fill="${tint(color, 0.3)}" stroke="${palette.nightDeep}"/>`,
  );
}
