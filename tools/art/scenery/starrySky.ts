/*
 * Paints a night sky over two ridges and a tower as one SVG string. Sky, glowing bands and stars
 * come first, so that the ridges hide the stars behind them. The tower is placed between two
 * strips of mist, the second of which veils its foot, and a dark gradient then closes the lower
 * edge.
 */
import { blur, down, grain, round } from '../paint';
import { randomFrom } from '../random';
import { building, type Style } from './buildings';
import { height, width } from './ground';
import { mist, ridge } from './land';

const night: Style = {
  tiles: '#2c3560',
  wood: '#5a2a3a',
  wall: '#8a7a9a',
  trim: '#b08a4a',
  light: '#ffd98a',
  base: 14,
};

/**
 * The wide storey comes first and the narrow one with the higher roof after it.
 */
const storeys = [
  { width: 90, height: 46, eaves: 22, roof: 24 },
  { width: 60, height: 40, eaves: 20, roof: 34 },
];

/** The night over the observatory: the river of stars between mountains and clouds. */
export function starrySky(): string {
  // Both ridges get the same haze, which ties them to one air.
  const haze = '#4a4a8c';
  return [
    `<rect width="${width}" height="${height}" fill="${down('#0b0a22', '#171640 22%', '#2c2a66 45%', '#4b4286 62%', '#6d5590 72%', '#2a2350 84%', '#120f28')}"/>`,
    `<ellipse cx="430" cy="520" rx="150" ry="760" transform="rotate(32 430 520)" fill="${round('#b9b4ff55', '#8f7fe033 45%', '#8f7fe000')}" filter="${blur(20)}"/>`,
    `<ellipse cx="470" cy="420" rx="46" ry="560" transform="rotate(32 470 420)" fill="${round('#fff0ff44', '#ffd9ff18 55%', '#ffffff00')}" filter="${blur(14)}"/>`,
    stars(),
    ridge({
      seed: 14,
      width,
      top: 1010,
      foot: 1240,
      color: '#3b3670',
      haze,
      peak: 120,
      steep: 0.7,
    }),
    mist(width, 1180, 80, '#8a7cc0', 0.35, 4),
    ridge({ seed: 41, width, top: 1120, foot: 1330, color: '#241f4c', haze, peak: 90, steep: 0.5 }),
    `<g transform="translate(612 1214) scale(.8)">${building(storeys, night)}</g>`,
    mist(width, 1300, 70, '#6d62a8', 0.3, 9),
    `<rect y="1240" width="${width}" height="${height - 1240}" fill="${down('#120f2800', '#0d0b20cc 40%', '#0a0818')}"/>`,
    `<rect width="${width}" height="${height}" fill="#c8c0ff" opacity=".03" filter="${grain(2, 0.4)}"/>`,
  ].join('');
}

function stars(): string {
  const random = randomFrom(28);
  const dots = Array.from({ length: 260 }, () => {
    // The fourth power keeps most stars small: a draw of 0.5 gives a radius of 0.65, and the limit
    // is 2.9.
    const size = 0.5 + random() ** 4 * 2.4;
    // The power 1.3 crowds the stars towards the top: 0.5 lands at about y 455 and not at 560.
    const [x, y] = [random() * width, random() ** 1.3 * 1120];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(2)}" opacity="${(0.4 + random() * 0.6).toFixed(2)}"/>`;
  });
  // The colour is set once on the group, and the dots inherit it.
  return `<g fill="#eef0ff">${dots.join('')}</g>`;
}
