import { blur, down } from '../../art/paint';
import type { Piece } from '../skeleton/packPieces';
import type { Effect, Mover } from './Effect';
import { glow, halo, motes, spark, stream, swirl, wave, wheel } from './lights';

const ray: Piece = {
  name: 'ray',
  svg: `<path d="M-3 0L-13-100H13L3 0Z" fill="${down('#ffffff00', '#ffffff66 50%', '#ffffffdd')}" filter="${blur(1.5)}"/>`,
  box: [-18, -106, 36, 110],
};

/** Quick at first, then slower and slower. */
const out = (time: number) => 1 - (1 - time) ** 3;

/** A ring that opens and fades. */
function opening(light: string, size: number): Mover {
  return {
    piece: 'halo',
    x: 0,
    y: 0,
    light,
    move: (time) => ({ turn: 90 * time, scaleX: size * out(time), scaleY: size * out(time) }),
    alpha: (time) => (1 - time) * Math.min(1, time * 8),
  };
}

/** A light that flares up and dies down. */
function flash(light: string, size: number): Mover {
  const now = (time: number) => size * (0.4 + 0.6 * out(time));
  return {
    piece: 'spark',
    x: 0,
    y: 0,
    light,
    move: (time) => ({ scaleX: now(time), scaleY: now(time) }),
    alpha: (time) => (1 - time) ** 2 * Math.min(1, time * 10),
  };
}

/** Sparks that fly apart and fall a little. */
function burst(light: string, count: number, reach: number): Mover[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    const way = reach * (i % 2 ? 1 : 0.7);
    const size = 0.24 + (i % 3) * 0.1;
    return {
      piece: 'spark',
      x: 0,
      y: 0,
      light,
      move: (time) => ({
        x: Math.cos(angle) * way * out(time),
        y: Math.sin(angle) * way * out(time) + 30 * time ** 2,
        scaleX: size,
        scaleY: size,
      }),
      alpha: (time) => (1 - time ** 2) * Math.min(1, time * 8),
    };
  });
}

/** Rays that turn behind something precious. */
function rays(light: string, count: number, size: number): Mover[] {
  return Array.from({ length: count }, (_, i) => ({
    piece: 'ray',
    x: 0,
    y: 0,
    light,
    move: (time) => ({
      turn: 360 * (time + i / count),
      scaleX: size,
      scaleY: size * (0.85 + 0.15 * wave(time * 3 + i / 5)),
    }),
    alpha: (time) => 0.45 + 0.2 * wave(time * 2 + i / 3),
  }));
}

/** Light around the card of a hero. */
function precious(light: string): Effect {
  return {
    length: 6,
    pieces: [spark, ray],
    movers: [...rays(light, 10, 1.9), glow(0, 0, light, 8), ...motes(0, 150, 240, 320, 16, light)],
  };
}

/** What screens play by number; (0, 0) is the middle of what it happens to. */
export const screenEffects: Record<string, Effect> = {
  // Something has succeeded.
  1001: {
    length: 0.9,
    pieces: [spark, halo],
    movers: [flash('#fff0b4', 6), opening('#ffd978', 1.6), ...burst('#ffe9a0', 14, 120)],
  },
  // Heroes of quality: good, rare, the best.
  1006: precious('#5f8fe0'),
  1004: precious('#a26be0'),
  1008: precious('#f0a83c'),
  // An offer that should be seen.
  1017: {
    length: 4,
    pieces: [spark, ray],
    movers: [...rays('#ffd978', 8, 0.9), glow(0, 0, '#ffd978', 3.4)],
  },
  // One becomes another.
  10030: {
    length: 1.2,
    pieces: [swirl, spark],
    movers: [
      flash('#d9f0ff', 7),
      {
        ...wheel('swirl', 0, 0, '#a8d8ff'),
        move: (time) => ({ turn: 540 * time, scaleX: 2.4 - 2 * time, scaleY: 2.4 - 2 * time }),
        alpha: (time) => Math.sin(time * Math.PI),
      },
      ...burst('#d9f0ff', 10, 90),
    ],
  },
  // Strength grows.
  20000502: {
    length: 1.1,
    pieces: [spark, halo],
    movers: [
      flash('#b4ffd0', 6),
      opening('#7fe0a8', 1.2),
      ...stream(
        'spark',
        16,
        (i) => ({ x: ((i * 37) % 130) - 65, y: 60 }),
        (time) => ({ y: -150 * out(time), scaleX: 0.25, scaleY: 0.6 }),
      ).map((mover) => ({ ...mover, light: '#c8ffdc' })),
    ],
  },
};
