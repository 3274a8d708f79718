import type { Effect, Mover } from '../Effect';
import { stream, wave } from '../lights';
import { type Ink, inks } from './inks';
import { size } from './moves';
import { circle, mote, spirit } from './strokes';

// What lasts on a figure while it has a status; (0, 0) is the ground under it. The figure and the
// bars over its head stay in sight.

/** Signs of the camp that rise around the body, or sink. */
function around(count: number, height: number, large = 0.8): Mover[] {
  const place = (i: number) => ({
    x: ((i * 0.618) % 1) * 150 - 75,
    y: height > 0 ? -10 : -250,
  });
  return stream('mote', count, place, (time, i) => ({
    x: 8 * wave(time + i / 3),
    y: -height * time,
    ...size(large * (1 - 0.5 * time)),
  }));
}

/** A stroke around the body that breathes. */
function ring(y: number, width: number, height: number, strength = 0.7): Mover {
  return {
    piece: 'circle',
    x: 0,
    y,
    move: (time) => size(width * (1 + 0.05 * wave(time)), height * (1 + 0.08 * wave(time))),
    alpha: (time) => strength + 0.2 * wave(time),
  };
}

const badge: Mover = {
  piece: 'spirit',
  x: 62,
  y: -120,
  move: (time) => ({ y: 6 * wave(time), ...size(0.42 + 0.02 * wave(time * 2)) }),
};

function marked(ink: Ink, sign: string, ...others: Mover[]): Effect {
  return { length: 1.8, pieces: [circle(ink), spirit(ink, sign)], movers: [...others, badge] };
}

function surrounded(ink: Ink, movers: Mover[], length = 1.6, sign?: string): Effect {
  return { length, pieces: [circle(ink), mote(ink, sign)], movers };
}

/** Tongues of fire that leap at the body. */
function flames(strength: number): Effect {
  const tongues = Array.from({ length: 2 + strength }, (_, i): Mover => {
    const x = (i / (1 + strength) - 0.5) * 130;
    return {
      piece: 'mote',
      x,
      y: -34 - (i % 2) * 16,
      move: (time) => {
        const leap = 1 + 0.22 * wave(time * 2 + i * 0.37);
        return { turn: 7 * wave(time + i * 0.29), ...size(1.15 + strength * 0.12, 1.4 * leap) };
      },
      alpha: (time) => 0.85 + 0.15 * wave(time * 2 + i / 4),
    };
  });
  const { fire } = inks;
  return { length: 0.9, pieces: [mote(fire)], movers: [...tongues, ...around(strength, 200, 0.6)] };
}

/** Sparks that leap over the body, each at its own moment. */
const crackle = [-58, 50, -30, 64, 4].map(
  (x, i): Mover => ({
    piece: 'mote',
    x,
    y: -60 - i * 44,
    move: (time) => ({ turn: 40 * i + 30 * Math.floor(time * 6), ...size(1.1) }),
    alpha: (time) => ((time * 5 + i * 2) % 5 < 1.6 ? 1 : 0),
  }),
);

/** Wind that is drawn together at the feet. */
const gathering = [0, 0.5].map(
  (start): Mover => ({
    piece: 'circle',
    x: 0,
    y: 0,
    move: (time) => {
      const own = (time + start) % 1;
      return size(1.5 - 1.1 * own, 0.5 - 0.36 * own);
    },
    alpha: (time) => Math.sin(((time + start) % 1) * Math.PI),
  }),
);

/** By the names of the statuses. */
export const statuses: Record<string, (strength: number) => Effect> = {
  灼烧: flames,
  麻痹: () => surrounded(inks.thunder, crackle, 1),
  沉默: () => marked(inks.moon, 'silenced'),
  护体: () => marked(inks.sun, 'breastplate', ring(-90, 0.9, 0.28)),
  虚弱: () => surrounded(inks.moon, around(5, -200, 0.7), 1.8, 'broken-heart'),
  回春: () => surrounded(inks.wind, [ring(0, 0.9, 0.26), ...around(5, 230)], 2),
  神行: () => surrounded(inks.wind, [...gathering, ...around(3, 90, 0.6)], 0.8, 'feather'),
  乘胜: () => surrounded(inks.fire, [ring(0, 0.95, 0.3), ...around(5, 240, 0.7)], 1.3),
  反震: () => marked(inks.thunder, 'spiked-shield', ring(-90, 0.9, 0.28)),
  援护: () => marked(inks.water, 'bordered-shield', ring(0, 0.95, 0.28)),
  蓄势: () => surrounded(inks.moon, [...gathering, ...around(4, 150, 0.7)], 1.2, 'whirlwind'),
  护盾: () => surrounded(inks.water, [ring(-124, 0.82, 1.24, 0.4)], 2),
};
