import { tint } from '../../art/color';
import { blur, down } from '../../art/paint';
import { palette } from '../../art/theme';
import type { Piece } from '../skeleton/packPieces';
import type { Effect } from './Effect';
import { glow, halo, motes, spark, stream, swirl, wave, wheel } from './lights';

const puff: Piece = {
  name: 'puff',
  svg: `<g fill="#fbf4e6" filter="${blur(2.5)}"><circle cx="-6" cy="2" r="13"/><circle cx="8" cy="-4" r="12"/><circle cx="6" cy="8" r="9"/></g>`,
  box: [-28, -26, 56, 52],
};

const petal: Piece = {
  name: 'petal',
  svg: `<path d="M0 8C-9 2-7-8 0-8C7-8 9 2 0 8Z" fill="${down('#ffe3ea', '#f7a8bd')}"/>`,
  box: [-9, -10, 18, 20],
};

function flag(color: string): Piece {
  const ink = palette.ink;
  const cloth = down(tint(color, 0.25), color, tint(color, -0.25));
  return {
    name: 'flag',
    svg:
      `<path d="M0-16L92-11L76-1L92 9L0 16Z" fill="${cloth}" stroke="${ink}" stroke-width="1.8"/>` +
      '<path d="M6-9L72-6M6 9L72 5" stroke="#f6dc9a" stroke-width="2"/>',
    box: [-2, -20, 98, 40],
  };
}

const pole: Piece = {
  name: 'pole',
  svg:
    `<path d="M0 0V-74" stroke="${palette.ink}" stroke-width="6"/><path d="M0 0V-74" stroke="#a9793c" stroke-width="3.2"/>` +
    `<circle cy="-77" r="5" fill="#e6b64e" stroke="${palette.ink}" stroke-width="1.6"/>`,
  box: [-8, -86, 16, 88],
};

function pennant(color: string, roof: number): Effect {
  return {
    length: 2,
    pieces: [flag(color), pole],
    movers: [
      { piece: 'flag', x: 0, y: roof - 56, cloth: 5 },
      { piece: 'pole', x: 0, y: roof },
    ],
  };
}

/** Life on the buildings of the town, by its number; (0, 0) is the middle of the building's foot. */
export const townEffects: Record<string, Effect> = {
  // A long pennant over the arena, and one over the clan's hall.
  80001: pennant('#c8392b', -168),
  80002: pennant('#2f8a66', -216),
  // Smoke from the forge's chimney, embers over its cauldron.
  80003: {
    length: 4,
    pieces: [puff, spark],
    movers: [
      glow(-96, -50, '#ff9a3c', 2),
      ...stream(
        'puff',
        5,
        () => ({ x: 88, y: -196 }),
        (time, i) => {
          const size = 0.4 + time * 1.3;
          return {
            x: 40 * time + 6 * wave(time + i / 5),
            y: -96 * time,
            scaleX: size,
            scaleY: size,
          };
        },
      ),
      ...motes(-96, -52, 50, 70, 9, '#ffb45a'),
    ],
  },
  // What rises from the altar of summons.
  80004: {
    length: 4,
    pieces: [spark, halo],
    movers: [
      wheel('halo', 0, -148, '#ffe9a0', 0.8),
      glow(0, -68, '#8fe6ff', 3),
      ...motes(0, -70, 84, 150, 14, '#fff0b4'),
    ],
  },
  // The whirl in the cavern's mouth.
  80005: {
    length: 4,
    pieces: [swirl, spark],
    movers: [
      wheel('swirl', 0, -54, '#d9b8ff', 0.95),
      glow(0, -54, '#a86bff', 2.6),
      ...motes(0, -14, 96, 84, 8, '#e6caff'),
    ],
  },
  // The market's two lanterns.
  80006: {
    length: 2.4,
    pieces: [spark],
    movers: [glow(-104, -76, '#ffb04a', 1.8), glow(104, -76, '#ffb04a', 1.8, 0.4)],
  },
  // A wheel of signs around the instrument of the star watchers.
  80007: {
    length: 8,
    pieces: [halo, spark],
    movers: [
      wheel('halo', 0, -190, '#9f86d8', 1.15),
      glow(0, -190, '#9f86d8', 3),
      ...motes(0, -160, 130, 70, 8, '#ffffff'),
    ],
  },
  // Petals that the wind takes from the wishing tree.
  80008: {
    length: 6,
    pieces: [petal],
    movers: stream(
      'petal',
      12,
      (i) => ({ x: -110 + ((i * 67) % 170), y: -230 + ((i * 41) % 70) }),
      (time, i) => ({
        x: 70 * time + 18 * wave(time * 2 + i * 0.37),
        y: (170 + (i % 4) * 16) * time,
        turn: 300 * time + i * 40,
        scaleX: 0.5 + 0.5 * Math.abs(wave(time + i / 5)),
      }),
    ),
  },
};
