import type { Effect, Mover } from './Effect';
import { halo, spark, swirl, wave } from './lights';
import { between, out, ray } from './screens';

/** When all light has come together, and bursts. */
const burst = 0.82;

/** Sparks that are drawn into the middle from all sides, faster and faster. */
function gathering(light: string, count: number): Mover[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = i * 2.4;
    const reach = 300 + ((i * 67) % 220);
    const start = ((i * 0.37) % 1) * 0.55;
    const own = (time: number) => between(start, start + 0.27, time);
    return {
      piece: 'spark',
      x: 0,
      y: 0,
      light,
      move: (time) => {
        const left = 1 - own(time) ** 2;
        const turn = angle + 1.6 * own(time);
        const size = 0.25 + 0.5 * left;
        const place = { x: Math.cos(turn) * reach * left, y: Math.sin(turn) * reach * left };
        return { ...place, scaleX: size, scaleY: size };
      },
      alpha: (time) => Math.sin(own(time) * Math.PI) ** 0.5,
    };
  });
}

/** A ring of signs that opens, turns faster and is drawn together at the end. */
function ring(light: string, size: number, turns: number, start: number): Mover {
  return {
    piece: 'halo',
    x: 0,
    y: 0,
    light,
    move: (time) => {
      const now = size * out(between(start, start + 0.35, time)) * (1 - between(0.68, burst, time));
      return { turn: 360 * turns * time ** 2, scaleX: now, scaleY: now };
    },
    alpha: (time) => between(start, start + 0.1, time),
  };
}

/** Light in the middle, which grows with all that it takes in and then fills everything. */
function heart(light: string, size: number): Mover {
  return {
    piece: 'spark',
    x: 0,
    y: 0,
    light,
    move: (time) => {
      const grown = 1 + 3 * between(0.1, burst, time) ** 2 + 0.3 * wave(time * 9);
      const now = size * (grown + 16 * out(between(burst, 1, time)));
      return { scaleX: now, scaleY: now };
    },
    alpha: (time) => between(0, 0.15, time) * (1 - between(0.9, 1, time)),
  };
}

function beams(light: string, count: number): Mover[] {
  return Array.from({ length: count }, (_, i) => ({
    piece: 'ray',
    x: 0,
    y: 0,
    light,
    move: (time) => ({
      turn: (360 * i) / count + 50 * time,
      scaleX: 2 + 3 * between(burst, 1, time),
      scaleY: 9 * out(between(0.5 + 0.2 * ((i * 0.61) % 1), 1, time)),
    }),
    alpha: (time) => 0.8 * between(0.5, 0.7, time) * (1 - between(0.88, 1, time)),
  }));
}

/** The gate opens: its colour tells what is to come. */
function gate(light: string, splendour: number): Effect {
  return {
    length: 1.8,
    pieces: [spark, halo, swirl, ray],
    movers: [
      ring(light, 4.6, 2, 0),
      ring('#ffffff', 3.2, -3, 0.08),
      ...(splendour > 1 ? [ring(light, 6.2, -1.4, 0.16)] : []),
      {
        piece: 'swirl',
        x: 0,
        y: 0,
        light,
        move: (time) => {
          const now = 6 * out(between(0.1, 0.5, time)) * (1 - between(0.6, burst, time));
          return { turn: 1080 * time ** 2, scaleX: now, scaleY: now };
        },
        alpha: (time) => 0.7 * between(0.1, 0.3, time),
      },
      ...gathering(light, 26 + 12 * splendour),
      ...beams(light, 6 + 5 * splendour),
      heart(light, 1.6),
      heart('#ffffff', 0.8),
    ],
  };
}

/** How a summon begins, by the best that it brings: common, good, rare. */
export const summonEffects: Record<string, Effect> = {
  100110: gate('#7fb4ff', 0),
  100111: gate('#c08aff', 1),
  100112: gate('#ffc84c', 2),
};
