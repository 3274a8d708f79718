/*
 * Turns a camp's ink, a weapon, a strength and a sign into the looping effects of skills. Each
 * builder returns the loop's length in seconds, the drawings it needs and the movers that use them
 * by name, so a mover's `piece` must match the name of a drawing in the same effect. Movers made
 * with `once` and `scatter` have a window, given in parts of the loop, and are hidden outside it.
 * Plain movers run through the whole loop and must end as they began.
 */
import type { Effect, Mover } from '../Effect';
import { moteOf } from './blows';
import type { Ink } from './inks';
import { into, once, out, scatter, size } from './moves';
import { circle, spirit, splash, thrust, trail } from './strokes';

/** Something on its way to the right, again and again. */
export function flight(ink: Ink, art: string, strength: number, sign?: string): Effect {
  const large = 0.55 + strength * 0.15;
  // With a sign the head keeps a fixed quarter turn; without one the mote makes a whole turn per
  // loop, so the seam does not show.
  const head: Mover = {
    piece: sign ? 'spirit' : 'mote',
    x: 14,
    y: 0,
    move: (time) => ({ turn: sign ? 90 : 360 * time, ...size(large * (sign ? 0.62 : 1.1)) }),
  };
  // Two motes half a loop apart, so that one is midway when the other starts again.
  const wake = [0, 0.5].map(
    (start): Mover => ({
      piece: 'mote',
      x: -20,
      y: 0,
      move: (time) => {
        // Wraps the shifted time: at 0.75 the second mote is at 0.25 of its own way. Size and
        // alpha both reach 0 at the wrap, which hides the jump back to the head.
        const own = (time + start) % 1;
        return { x: -100 * own, y: (start ? 18 : -18) * own, ...size(large * 0.6 * (1 - own)) };
      },
      alpha: (time) => 1 - ((time + start) % 1),
    }),
  );
  return {
    length: 0.4,
    pieces: [trail(ink), moteOf(ink, art), ...(sign ? [spirit(ink, sign)] : [])],
    movers: [
      {
        piece: 'trail',
        x: 0,
        y: 0,
        // Two whole pulses per loop, in length only, so the end meets the start.
        move: (time) => size(large * (1.1 + 0.08 * Math.sin(time * Math.PI * 4)), large),
      },
      ...wake,
      // An arrow is its own stroke.
      ...(art === 'bow' ? [] : [head]),
    ],
  };
}

/** Behind whoever casts: a circle on the ground, and what the skill is called rises from it. */
export function cast(ink: Ink, art: string, strength: number, sign: string): Effect {
  const large = 0.8 + strength * 0.16;
  return {
    length: 0.95,
    pieces: [circle(ink), moteOf(ink, art), spirit(ink, sign)],
    movers: [
      once('spirit', [0.08, 0.95], (time) => ({
        y: -100 - 150 * out(time),
        ...size(large * (0.5 + 0.75 * out(time))),
      })),
      ...groundRings(large * 1.15, strength),
      ...scatter('mote', {
        count: 4 + strength * 2,
        reach: 120 + strength * 20,
        fall: -190,
        during: [0.15, 0.9],
        y: -40,
      }),
    ],
  };
}

/**
 * Rings widen from 0.3 to 1.2 of `large` but stay a third as high, so they look as if they lie
 * flat. There are two at most: the second ends at 0.94 of the loop, and a third would run past its
 * end.
 */
function groundRings(large: number, count: number, place = { x: 0, y: 0 }): Mover[] {
  return Array.from({ length: Math.min(2, count) }, (_, i) =>
    once(
      'circle',
      [i * 0.14, 0.8 + i * 0.14],
      (time) => size(large * (0.3 + 0.9 * out(time)), large * (0.1 + 0.3 * out(time))),
      place,
    ),
  );
}

/** Help for a friend: rings rise around the body, which stays in sight. */
export function help(ink: Ink, art: string, strength: number, sign: string): Effect {
  const rings = [0, 0.2].map((start) =>
    once('circle', [start, start + 0.7], (time) => ({
      y: -250 * out(time),
      ...size(0.85 - 0.25 * time, 0.3 - 0.1 * time),
    })),
  );
  return {
    length: 1,
    pieces: [circle(ink), moteOf(ink, art), spirit(ink, sign)],
    movers: [
      ...rings,
      ...scatter('mote', {
        count: 5 + strength * 2,
        reach: 84,
        fall: -230,
        size: 0.7,
        during: [0.08, 0.95],
        y: -60,
      }),
      once('spirit', [0.12, 0.72], (time) => ({ y: -110 - 90 * out(time), ...size(0.55) })),
    ],
  };
}

/** Strikes the whole side. */
export function field(ink: Ink, art: string, strength: number, sign: string): Effect {
  const rings = [0, 0.18].map((start) =>
    once('circle', [start, start + 0.8], (time) => ({
      turn: 60 * time,
      ...size(0.6 + 0.9 * out(time), 0.6 + 1.2 * out(time)),
    })),
  );
  const middle = once('splash', [0, 0.6], (time) => size(0.6 + 1.3 * out(time)));
  return area(ink, art, strength, sign, [middle, ...rings], 1.6);
}

/**
 * `ground` may use only the circle and the splash, besides the mote and the spirit. `large` scales
 * the spirit alone, and `strength` just adds motes.
 */
function area(
  ink: Ink,
  art: string,
  strength: number,
  sign: string,
  ground: Mover[],
  large: number,
): Effect {
  return {
    length: 0.95,
    pieces: [circle(ink), splash(ink), moteOf(ink, art), spirit(ink, sign)],
    movers: [
      ...ground,
      once('spirit', [0, 0.8], (time) => ({
        y: -60 * out(time),
        ...size(large * (0.7 + 0.5 * out(time))),
      })),
      ...scatter('mote', { count: 6 + strength * 2, reach: 250, size: 1.3, fall: -30 }),
    ],
  };
}

/** Breaks out of the ground under each target, and stands behind it. */
export function eruption(ink: Ink, art: string, strength: number, sign: string): Effect {
  // Strength 2 gives 0.98. The splash grows in width while its height stays put, so the ink
  // spreads along the ground.
  const large = 0.7 + strength * 0.14;
  return {
    length: 0.85,
    pieces: [circle(ink), splash(ink), moteOf(ink, art), spirit(ink, sign)],
    movers: [
      once('splash', [0, 0.7], (time) => size(large * (0.8 + 0.8 * out(time)), large * 0.6)),
      ...groundRings(large * 1.2, 1),
      once('spirit', [0, 0.95], (time) => ({
        y: -30 - 150 * out(time),
        ...size(large * (0.6 + 0.7 * out(time))),
      })),
      ...scatter('mote', { count: 3 + strength, reach: 130, size: 1.2, fall: -150, y: -30 }),
    ],
  };
}

function falling(piece: string, landing: number, from: number, turn: number, large: number): Mover {
  return once(
    piece,
    [0, landing],
    (time) => {
      // The part of the way still to go, which shrinks ever faster: halfway through the time it is
      // 0.75, so a fall from -800 is at x -120, y -617.5. It ends at x 0, y -70.
      const left = 1 - into(time);
      return { x: -160 * left, y: -70 + (from + 70) * left, turn, ...size(large) };
    },
    { alpha: () => 1 },
  );
}

/** Comes down from the sky on each target; it lands after `fallTime` milliseconds. */
export const fallTime = 200;

export function fall(ink: Ink, art: string, strength: number, sign: string): Effect {
  const length = 0.9;
  // Windows are parts of the loop, so the milliseconds are converted: 200 of 900 give about 0.22.
  // Whatever the length, the impact stays at `fallTime`, and splash, circle and motes start just
  // as the falling pieces vanish.
  const landing = fallTime / 1000 / length;
  return {
    length,
    pieces: [circle(ink), splash(ink), thrust(ink), moteOf(ink, art), spirit(ink, sign)],
    movers: [
      falling('thrust', landing, -800, 76, 1.7),
      falling('spirit', landing, -640, 0, 1.1),
      once('splash', [landing, 0.8], (time) => ({ y: -40, ...size(0.7 + 0.9 * out(time)) })),
      once('circle', [landing, 1], (time) => size(0.4 + 1.1 * out(time), 0.14 + 0.36 * out(time))),
      ...scatter('mote', {
        count: 4 + strength,
        reach: 190,
        during: [landing, 1],
        fall: 60,
        y: -50,
      }),
    ],
  };
}
