import { down, round } from '../paint';
import { birds, mist, ridge, sun } from './land';

export interface Air {
  /** From above to the horizon; the last one is that of the haze. */
  sky: readonly [string, string, string];
  mountain: string;
  light: string;
  steep?: number;
  seed?: number;
}

/** A wide view of mountains in haze; a picture of any size, to stand something before. */
export function vista(width: number, height: number, air: Air): string {
  const { sky, mountain, light, steep = 0.6, seed = 1 } = air;
  const haze = sky[2];
  const range = (number: number, top: number, foot: number, peak: number) =>
    ridge({
      width,
      haze,
      steep,
      peak,
      color: mountain,
      seed: 7 * seed + number,
      top: top * height,
      foot: foot * height,
    });
  return [
    `<rect width="${width}" height="${height}" fill="${down(...sky)}"/>`,
    sun(width * 0.62, height * 0.32, height * 0.1, light, light),
    range(1, 0.12, 0.8, width / 5),
    mist(width, height * 0.66, height * 0.14, haze, 0.8, seed + 3),
    range(5, 0.36, 0.98, width / 6),
    birds(width * 0.4, height * 0.26, 5, 9, '#3b3a38'),
    mist(width, height * 0.92, height * 0.16, haze, 0.9, seed + 8),
    `<rect width="${width}" height="${height}" fill="${round('#00000000 62%', '#0a080866')}"/>`,
  ].join('');
}
