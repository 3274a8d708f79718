import type { Piece } from '../../skeleton/packPieces';
import type { Effect, Mover } from '../Effect';
import type { Ink } from './inks';
import { once, out, scatter, size } from './moves';
import { circle, cut, mote, splash, thrust } from './strokes';

/** How a weapon strikes, and what flies about when it does: a glyph instead of the camp's sign. */
interface Art {
  blow: (ink: Ink, strength: number) => { pieces: Piece[]; movers: Mover[] };
  mote?: string;
}

const arts: Record<string, Art> = {
  sword: { blow: cuts },
  axe: { blow: chop },
  ladle: { blow: burst, mote: 'round-star' },
  spear: { blow: thrusts },
  bow: { blow: thrusts },
  staff: { blow: burst },
  whisk: { blow: strike },
  lantern: { blow: burst, mote: 'small-fire' },
  brush: { blow: burst, mote: 'droplet-splash' },
  lute: { blow: burst, mote: 'musical-notes' },
  flute: { blow: burst, mote: 'musical-notes' },
  fan: { blow: burst, mote: 'feather' },
  umbrella: { blow: burst, mote: 'flower-twirl' },
  gourd: { blow: burst, mote: 'bubbles' },
  relic: { blow: strike },
};

/** The target stays in sight behind it. */
const thinning = (time: number) => Math.min(1, time * 8) * (1 - time);

export const moteOf = (ink: Ink, art: string) => mote(ink, arts[art]?.mote);

/** A hit; (0, 0) is the middle of the body, and the blow comes from the left. */
export function hit(ink: Ink, art: string, strength: number): Effect {
  const { pieces, movers } = arts[art]!.blow(ink, strength);
  return {
    length: 0.48 + strength * 0.08,
    pieces: [...pieces, splash(ink), moteOf(ink, art)],
    movers: [
      ...scatter('mote', {
        count: 3 + strength * 2,
        reach: 90 + strength * 34,
        size: 1.1 + strength * 0.12,
        during: [0.12, 1],
      }),
      burstOf(0.74 + strength * 0.1, [0.06, 0.46]),
      ...movers,
    ],
  };
}

/** The ink that a blow leaves for a moment. */
function burstOf(large: number, during: readonly [number, number]): Mover {
  return once('splash', during, (time) => ({
    turn: 25 * time,
    ...size(large * (0.45 + 0.55 * out(Math.min(1, time * 2.4)))),
  }));
}

/** One stroke after the other, each from another side. */
function cuts(ink: Ink, strength: number) {
  const turns = [-24, 204, 78].slice(0, strength);
  return {
    pieces: [cut(ink)],
    movers: turns.map((turn, i) => {
      const start = i * 0.16;
      return once('cut', [start, start + 0.52], (time) => {
        const way = out(Math.min(1, time * 2));
        return { turn: turn + 14 * way, ...size(0.3 + (0.98 + strength * 0.08) * way, 1.1) };
      });
    }),
  };
}

/** From above with the whole weight; the ground answers. */
function chop(ink: Ink, strength: number) {
  const large = 1.1 + strength * 0.14;
  return {
    pieces: [cut(ink), circle(ink)],
    movers: [
      once('circle', [0.16, 0.9], (time) => ({
        y: 118,
        ...size(large * (0.3 + 1.1 * out(time)), large * (0.1 + 0.34 * out(time))),
      })),
      once('cut', [0, 0.62], (time) => {
        const way = out(Math.min(1, time * 2.2));
        return { turn: 40 + 34 * way, y: -36 + 40 * way, ...size(large * way, large * 1.2) };
      }),
    ],
  };
}

function thrusts(ink: Ink, strength: number) {
  const turns = [0, -17, 15].slice(0, strength);
  return {
    pieces: [thrust(ink)],
    movers: turns.map((turn, i) => {
      const start = i * 0.15;
      return once('thrust', [start, start + 0.5], (time) => {
        const way = out(Math.min(1, time * 2.2));
        return { turn, x: -90 + 110 * way, y: turn, ...size(0.4 + 0.85 * way, 1.6 - 0.6 * time) };
      });
    }),
  };
}

/** Something that is thrown or sung: a ring opens where it arrives. */
function burst(ink: Ink, strength: number) {
  return {
    pieces: [circle(ink)],
    movers: Array.from({ length: Math.min(2, strength) }, (_, i) =>
      once(
        'circle',
        [0.05 + i * 0.2, 0.75 + i * 0.2],
        (time) => ({
          turn: 120 * time,
          ...size((0.7 + strength * 0.16) * (0.5 + 0.9 * out(time))),
        }),
        { alpha: thinning },
      ),
    ),
  };
}

/** From the sky, straight down. */
function strike(ink: Ink, strength: number) {
  return {
    pieces: [thrust(ink)],
    movers: Array.from({ length: strength }, (_, i) => {
      const x = [0, -46, 40][i]!;
      const start = i * 0.14;
      return once('thrust', [start, start + 0.46], (time) => {
        const way = out(Math.min(1, time * 3));
        return { x, y: -260 + 170 * way, turn: 90 + x / 6, ...size(0.5 + way, 1.5 - time) };
      });
    }),
  };
}
