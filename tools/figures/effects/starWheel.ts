import { caption } from '../../art/lettering';
import { blur, round } from '../../art/paint';
import type { Piece } from '../skeleton/packPieces';
import type { Effect, Mover } from './Effect';
import { glow, motes, spark, wave } from './lights';

const branches = [...'子丑寅卯辰巳午未申酉戌亥'];

/** The eight signs, their lines from the inside out: 1 whole, 0 broken. */
const signs = ['111', '110', '101', '100', '011', '010', '001', '000'];

const gold = '#f3d48a';

const around = (count: number, draw: (index: number) => string) =>
  Array.from(
    { length: count },
    (_, index) => `<g transform="rotate(${(360 / count) * index})">${draw(index)}</g>`,
  ).join('');

const ring = (radius: number, width: number, opacity = 1) =>
  `<circle r="${radius}" fill="none" stroke="${gold}" stroke-width="${width}" opacity="${opacity}"/>`;

/** The hours of the day. */
const hours: Piece = {
  name: 'hours',
  svg:
    `<circle r="168" fill="${round('#1a174000 66%', '#1a1740aa 80%', '#1a174066')}"/>` +
    `<g filter="${blur(3)}">${ring(170, 5, 0.4)}</g>${ring(170, 2.4)}${ring(130, 1.6)}` +
    around(72, (index) => `<path d="M0-170V${index % 6 ? -164 : -158}" stroke="${gold}"/>`) +
    around(12, (index) => caption(branches[index]!, 0, -139, 25, gold)),
  box: [-182, -182, 364, 364],
};

const trigrams: Piece = {
  name: 'trigrams',
  svg:
    ring(118, 1.2, 0.7) +
    ring(72, 2) +
    around(8, (index) => lines(signs[index]!)) +
    around(8, () => `<circle cy="-118" r="3" fill="${gold}"/>`),
  box: [-124, -124, 248, 248],
};

function lines(sign: string): string {
  const drawn = [...sign].map((line, index) => {
    const y = -84 - index * 9;
    return line === '1' ? `M-16 ${y}H16` : `M-16 ${y}H-4M4 ${y}H16`;
  });
  return `<path d="${drawn.join('')}" stroke="${gold}" stroke-width="4.4"/>`;
}

const heart: Piece = {
  name: 'heart',
  svg:
    `<circle r="50" fill="#efe6d0"/>` +
    '<path d="M0-50A50 50 0 0 1 0 50A25 25 0 0 1 0 0A25 25 0 0 0 0-50Z" fill="#2a2550"/>' +
    `<circle cy="-25" r="7" fill="#2a2550"/><circle cy="25" r="7" fill="#efe6d0"/>${ring(51, 3)}`,
  box: [-54, -54, 108, 108],
};

const turning = (piece: string, turn: number): Mover => ({
  piece,
  x: 0,
  y: 0,
  move: (time) => ({ turn: turn * time }),
  alpha: (time) => 0.86 + 0.1 * wave(time * 4),
});

/** The wheel from which the stars are read; (0, 0) is its middle. */
export const starWheel: Effect = {
  length: 40,
  pieces: [spark, hours, trigrams, heart],
  movers: [
    glow(0, 0, '#5f56c8', 12),
    turning('hours', 360),
    turning('trigrams', -360),
    turning('heart', 360),
    ...motes(0, 120, 300, 280, 9, '#d9d4ff'),
  ],
};
