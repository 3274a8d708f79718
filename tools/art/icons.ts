import { createRequire } from 'node:module';
import { tint } from './color';
import { down, emboss, shadow } from './paint';
import { palette } from './theme';

interface IconSet {
  icons: Record<string, { body: string }>;
}

const set = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as IconSet;

/** A glyph of the icon set as a square of `size` at (x, y). */
export function glyph(name: string, x: number, y: number, size: number, fill: string): string {
  const icon = set.icons[name];
  if (!icon) throw new Error(`Unknown icon "${name}"`);
  return (
    `<g transform="translate(${x} ${y}) scale(${size / 512})">` +
    `${icon.body.replaceAll('currentColor', fill)}</g>`
  );
}

/** The glyph as a piece of worked metal or stone: dark rim, light from above, a shadow. */
export function relief(name: string, x: number, y: number, size: number, color: string): string {
  const metal = down(tint(color, 0.6), tint(color, 0.15), tint(color, -0.3));
  const rim = `<g stroke="${palette.nightDeep}" stroke-width="${Math.max(22, 1300 / size)}" stroke-linejoin="round">`;
  return (
    `<g filter="${shadow(size / 45, size / 60, palette.nightDeep, 0.6)}">` +
    `${rim}${glyph(name, x, y, size, palette.nightDeep)}</g>` +
    `<g filter="${emboss(Math.max(1, size / 40), 0.5, 0.3)}">${glyph(name, x, y, size, metal)}</g></g>`
  );
}
