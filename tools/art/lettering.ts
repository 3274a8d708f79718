import { brush, script } from './fonts';
import { down, shadow } from './paint';
import { palette } from './theme';

interface Lettering {
  size: number;
  fill?: string;
  stroke?: string;
  /** Of the dark rim. */
  width?: number;
  /** Makes the strokes themselves thicker. */
  weight?: number;
  /** Casts no shadow. */
  flat?: boolean;
  spacing?: number;
  anchor?: 'start' | 'middle' | 'end';
  font?: string;
}

/** Brush lettering of titles, in gold leaf with a dark rim unless said otherwise. */
export function lettering(text: string, x: number, y: number, options: Lettering): string {
  const { size, spacing = 0, anchor = 'middle', font = brush } = options;
  const fill = options.fill ?? down('#fff6d2', '#f3cf7a 55%', '#c07f2c');
  const stroke = options.stroke ?? '#4a150d';
  const width = options.width ?? size / 9;
  const bold = options.weight
    ? ` stroke="${fill}" stroke-width="${options.weight}" stroke-linejoin="round"`
    : '';
  const place = `x="${x}" y="${y}" font-family="${font}" font-size="${size}" text-anchor="${anchor}" letter-spacing="${spacing}"`;
  const texts =
    `<text ${place} fill="${stroke}" stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round">${text}</text>` +
    `<text ${place} fill="${fill}"${bold}>${text}</text>`;
  if (options.flat) return texts;
  return `<g filter="${shadow(size / 24, size / 20, palette.nightDeep, 0.6)}">${texts}</g>`;
}

/** Small plain lettering for marks and plates. */
export function caption(
  text: string,
  x: number,
  y: number,
  size: number,
  fill: string,
  stroke = '',
) {
  const rim = stroke
    ? `stroke="${stroke}" stroke-width="${size / 7}" paint-order="stroke" stroke-linejoin="round"`
    : '';
  return `<text x="${x}" y="${y}" font-family="${script}" font-size="${size}" text-anchor="middle" fill="${fill}" ${rim}>${text}</text>`;
}
