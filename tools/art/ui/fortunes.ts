import { tint } from '../color';
import { glyph } from '../icons';
import { ball, down, emboss, round, shadow } from '../paint';
import { palette } from '../theme';

/** Small stars of the night in a fortune, about its middle, as parts of its size. */
const stars = [
  [-0.24, -0.2, 0.014],
  [0.26, -0.12, 0.018],
  [-0.3, 0.08, 0.011],
  [0.2, 0.26, 0.013],
  [-0.14, 0.31, 0.016],
  [0.04, -0.33, 0.012],
] as const;

/** A piece of the night sky with the sign of its star, in a ring of its colour. */
export function fortune(size: number, sign: string, color: string): string {
  const c = size / 2;
  const sky = ball(tint(color, 0.1), `${tint(color, -0.55)} 55%`, '#0d0b1c');
  const lights = stars.map(
    ([x, y, r]) => `<circle cx="${c + x * size}" cy="${c + y * size}" r="${r * size}"/>`,
  );
  return (
    `<circle cx="${c}" cy="${c}" r="${size * 0.47}" fill="${round(`${color}00 70%`, `${color}88 86%`, `${color}00`)}"/>` +
    `<circle cx="${c}" cy="${c}" r="${size * 0.41}" fill="${palette.nightDeep}" filter="${shadow(2, 2)}"/>` +
    `<circle cx="${c}" cy="${c}" r="${size * 0.395}" fill="${down(tint(color, 0.7), color, tint(color, -0.5))}" filter="${emboss(1.4, 0.5, 0.35)}"/>` +
    `<circle cx="${c}" cy="${c}" r="${size * 0.345}" fill="${sky}" stroke="${palette.nightDeep}" stroke-width="1.2"/>` +
    `<g fill="#ffffff" opacity=".85">${lights.join('')}</g>` +
    `<g filter="${shadow(0, 3, tint(color, 0.3), 0.9)}"><g filter="${emboss(1.2, 0.3, 0.25)}">` +
    `${glyph(sign, c - size * 0.22, c - size * 0.22, size * 0.44, down('#ffffff', tint(color, 0.72)))}</g></g>`
  );
}
