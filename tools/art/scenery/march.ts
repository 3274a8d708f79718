/*
 * Builds nine mountain ranges, one below the other, as a string of SVG. Each pass adds a ridge 165
 * units lower than the last, two pines near the sides and a strip of mist. A ridge reaches 230
 * units down, so the next one covers its lowest 65.
 */
import { blur, down, fibre } from '../paint';
import { randomFrom } from '../random';
import { at, height, width } from './ground';
import { mist, ridge } from './land';
import { pine } from './plants';

/** Mountain after mountain, seen from above: behind the map of the expedition. */
export function march(): string {
  // One stream serves all ranges with two draws each, so another draw inside the loop would move
  // the pines further down.
  const random = randomFrom(77);
  const ranges = Array.from({ length: 9 }, (_, i) => {
    const top = 120 + i * 165;
    const shade = ['#8fa88a', '#7f9a7c', '#8a9a6a'][i % 3]!;
    return [
      ridge({
        seed: 20 + i,
        width,
        top,
        foot: top + 230,
        color: shade,
        haze: '#d8d0a8',
        peak: 120,
        steep: 0.7,
      }),
      at(30 + random() * 60, top + 170, pine(90, '#4f7458', '#5a4030', i)),
      at(width - 30 - random() * 60, top + 190, pine(110, '#456a50', '#5a4030', i + 4)),
      mist(width, top + 190, 46, '#f0e8c8', 0.6, i + 2),
    ].join('');
  });
  return [
    `<rect width="${width}" height="${height}" fill="${down('#e8c890', '#d8cf9e 30%', '#b8c08a')}"/>`,
    ...ranges,
    `<ellipse cx="375" cy="820" rx="250" ry="900" fill="#f6ecc8" opacity=".38" filter="${blur(40)}"/>`,
    `<rect width="${width}" height="${height}" fill="#6a5030" opacity=".08" filter="${fibre(40, 60, 0.5)}"/>`,
  ].join('');
}
