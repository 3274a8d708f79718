/*
 * Paints a tall scene of mountain ridges rising from clouds, with a two-storey palace on the
 * farthest. Ridges and mists alternate from far to near, and each mist veils the ridge painted
 * before it.
 */
import { blur, down, round } from '../paint';
import { building, type Style } from './buildings';
import { at, height, lights, width } from './ground';
import { birds, mist, ridge, sun } from './land';

const gate: Style = {
  tiles: '#3f5d8c',
  wood: '#a8402c',
  wall: '#f0e2c4',
  trim: '#e8c27a',
  light: '#ffe9a8',
  base: 16,
};

const storeys = [
  { width: 150, height: 52, eaves: 30, roof: 34 },
  { width: 96, height: 46, eaves: 26, roof: 44 },
];

const haze = '#f6d9c0';

/**
 * The foot always lies 330 below the top, so the first ridge runs from 420 to 750. The mist after
 * it is placed at 690, above that foot; moving a ridge means moving its mist too.
 */
const peaks = (seed: number, top: number, color: string, peak: number) =>
  ridge({ seed, width, top, foot: top + 330, color, haze, peak, steep: 0.45 });

/** High above the clouds at dawn, where the palace of the first one stands. */
export function cloudPeaks(): string {
  // The ellipse of cloud follows the palace to cover its base. The large glow shares the sun's
  // centre and comes late, so it warms the ridges as well.
  return [
    `<rect width="${width}" height="${height}" fill="${down('#24376e', '#5676ac 20%', '#b59ac0 38%', '#f3b89a 52%', '#f8dcb8 66%', '#c9b6cc 84%', '#7d7fa8')}"/>`,
    sun(560, 420, 46, '#fff6dc', '#ffd9a0'),
    peaks(21, 420, '#8b83b0', 130),
    mist(width, 690, 90, '#fdeadb', 0.75, 3),
    at(375, 470, building(storeys, gate), 0.9),
    `<ellipse cx="375" cy="486" rx="190" ry="40" fill="#fff4e6" opacity=".85" filter="${blur(14)}"/>`,
    birds(170, 330, 6, 9, '#3a3f66'),
    peaks(47, 760, '#6f6f9e', 110),
    mist(width, 1000, 110, '#fff1e4', 0.8, 8),
    peaks(63, 1050, '#54578a', 120),
    mist(width, 1300, 130, '#f4e2ea', 0.85, 12),
    `<rect y="1240" width="${width}" height="${height - 1240}" fill="${down('#f4e2ea00', '#d9cfe6cc 40%', '#a9a6cc')}"/>`,
    `<circle cx="560" cy="420" r="420" fill="${round('#ffe9c844', '#ffe9c800')}"/>`,
    lights(31, 50, '#fff6dc'),
  ].join('');
}
