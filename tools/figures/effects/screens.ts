import { relief } from '../../art/icons';
import { lettering } from '../../art/lettering';
import { blur, down, frayed } from '../../art/paint';
import { palette } from '../../art/theme';
import type { Piece } from '../skeleton/packPieces';
import type { Effect, Mover } from './Effect';
import { glow, halo, motes, spark, stream, swirl, wave, wheel } from './lights';

export const ray: Piece = {
  name: 'ray',
  svg: `<path d="M-3 0L-13-100H13L3 0Z" fill="${down('#ffffff00', '#ffffff66 50%', '#ffffffdd')}" filter="${blur(1.5)}"/>`,
  box: [-18, -106, 36, 110],
};

/** Quick at first, then slower and slower. */
export const out = (time: number) => 1 - (1 - time) ** 3;

/** From 0 to 1 while the time goes from one moment to another. */
export const between = (from: number, to: number, time: number) =>
  Math.min(1, Math.max(0, (time - from) / (to - from)));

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

/** A flame on its way around a ring; every fourth one is large, the others fade behind it. */
function runner(light: string, radius: number, start: number): Mover {
  const size = 0.2 + 0.3 * ((start * 4) % 1);
  const angle = (time: number) => (time + start) * Math.PI * 2;
  return {
    piece: 'spark',
    x: 0,
    y: 0,
    light,
    move: (time) => ({
      x: Math.cos(angle(time)) * radius,
      y: Math.sin(angle(time)) * radius,
      scaleX: size,
      scaleY: size,
    }),
    alpha: (time) => 0.7 + 0.3 * wave(time * 4 + start),
  };
}

/** Light around the card of a hero. */
function precious(light: string): Effect {
  return {
    length: 6,
    pieces: [spark, ray],
    movers: [...rays(light, 10, 1.9), glow(0, 0, light, 8), ...motes(0, 150, 240, 320, 16, light)],
  };
}

/** Rings that rise from the ground around somebody. */
function lifting(light: string, size: number, height: number, start: number): Mover {
  const own = (time: number) => between(start, start + 0.6, time);
  return {
    piece: 'halo',
    x: 0,
    y: 0,
    light,
    move: (time) => ({
      y: -height * out(own(time)),
      scaleX: size * (1 - 0.25 * own(time)),
      scaleY: 0.3 * size * (1 - 0.25 * own(time)),
    }),
    alpha: (time) => Math.sin(own(time) * Math.PI),
  };
}

/** Beams that shoot up from a circle on the ground. */
function beams(light: string, count: number, radius: number, height: number): Mover[] {
  return Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    const start = ((i * 0.37) % 1) * 0.3;
    const own = (time: number) => between(start, start + 0.6, time);
    return {
      piece: 'ray',
      x: Math.cos(angle) * radius,
      y: Math.sin(angle) * radius * 0.3,
      light,
      move: (time) => ({
        scaleX: 0.9 - 0.6 * own(time),
        scaleY: (height / 100) * (0.6 + 0.4 * ((i * 0.61) % 1)) * out(own(time)),
      }),
      alpha: (time) => 0.8 * Math.sin(own(time) ** 0.6 * Math.PI),
    };
  });
}

/** Words that are slammed onto the screen. */
const battleBegins: Piece = {
  name: 'words',
  svg: lettering('战斗开始', 0, 40, { size: 112, width: 18 }),
  box: [-250, -80, 500, 160],
};

const stroke: Piece = {
  name: 'stroke',
  svg: `<path d="M-350 6C-260-70-60-52 110-66C230-74 330-40 352 0C300 66 120 58-40 64C-190 70-300 60-350 6Z" fill="${palette.nightDeep}" opacity=".86" filter="${frayed(30, 26, 5)}"/>`,
  box: [-370, -100, 740, 200],
};

const blade: Piece = {
  name: 'blade',
  svg: relief('broadsword', -90, -90, 180, '#e6e9ec'),
  box: [-100, -100, 200, 200],
};

/** Shows until the end of the effect, where it fades. */
const staying = (from: number) => (time: number) =>
  between(from, from + 0.03, time) * (1 - between(0.84, 1, time));

/** A sword that flies in from one side and stays crossed with the other. */
function crossing(side: 1 | -1): Mover {
  return {
    piece: 'blade',
    x: 0,
    y: -92,
    move: (time) => {
      const left = 1 - out(between(0.06, 0.24, time));
      return { x: side * 480 * left, turn: side * 200 * left, scaleX: side * 0.9, scaleY: 0.9 };
    },
    alpha: staying(0.06),
  };
}

/** What screens play by number; (0, 0) is the middle of what it happens to. */
export const screenEffects: Record<string, Effect> = {
  // Before the first round.
  kaishizhandou: {
    length: 1.9,
    pieces: [stroke, blade, battleBegins, spark],
    movers: [
      {
        piece: 'stroke',
        x: 0,
        y: 0,
        move: (time) => ({ scaleX: out(between(0, 0.16, time)) }),
        alpha: staying(0),
      },
      crossing(1),
      crossing(-1),
      {
        piece: 'words',
        x: 0,
        y: 0,
        move: (time) => {
          const size = 2.4 - 1.4 * out(between(0.2, 0.32, time));
          return { scaleX: size, scaleY: size };
        },
        alpha: staying(0.2),
      },
      {
        piece: 'spark',
        x: 0,
        y: -92,
        light: '#fff0b4',
        move: (time) => ({
          scaleX: 5 * between(0.22, 0.3, time),
          scaleY: 5 * between(0.22, 0.3, time),
        }),
        alpha: (time) => (time < 0.22 ? 0 : 1 - between(0.24, 0.4, time)),
      },
    ],
  },
  // Something has succeeded.
  1001: {
    length: 0.9,
    pieces: [spark, halo],
    movers: [flash('#fff0b4', 6), opening('#ffd978', 1.6), ...burst('#ffe9a0', 14, 120)],
  },
  // Heroes of quality: good, rare, the best.
  1006: precious('#a26be0'),
  1004: precious('#f3b84c'),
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
  // Somebody is healed, and somebody is driven away.
  20006: {
    length: 0.9,
    pieces: [spark, halo],
    movers: [flash('#b8ffc8', 5), opening('#6fe08a', 1.3), ...burst('#b8ffc8', 12, 80)],
  },
  20007: {
    length: 1,
    pieces: [swirl, spark],
    movers: [
      flash('#d8b8ff', 5),
      {
        ...wheel('swirl', 0, 0, '#b48af0'),
        move: (time) => ({ turn: 420 * time, scaleX: 0.4 + 1.5 * time, scaleY: 0.4 + 1.5 * time }),
        alpha: (time) => Math.sin(time * Math.PI),
      },
      ...burst('#d8b8ff', 12, 90),
    ],
  },
  // Strength grows: light rises from the ground around a figure, whose feet are at (0, 0).
  20000502: {
    length: 1.3,
    pieces: [spark, halo, ray],
    movers: [
      {
        piece: 'spark',
        x: 0,
        y: 0,
        light: '#ffd978',
        move: (time) => ({ scaleX: 8 * out(time), scaleY: 2.4 * out(time) }),
        alpha: (time) => (1 - time) * Math.min(1, time * 10),
      },
      {
        piece: 'ray',
        x: 0,
        y: 10,
        light: '#ffe9a0',
        move: (time) => ({ scaleX: 9 - 4 * time, scaleY: 3.8 * out(between(0, 0.5, time)) }),
        alpha: (time) => 0.6 * Math.sin(time ** 0.5 * Math.PI),
      },
      ...beams('#fff0b4', 12, 96, 300),
      lifting('#ffd978', 2.1, 300, 0),
      lifting('#fff0b4', 2.1, 300, 0.18),
      lifting('#ffd978', 2.1, 300, 0.36),
      ...stream(
        'spark',
        22,
        (i) => ({ x: ((i * 67) % 210) - 105, y: 10 }),
        (time, i) => ({ y: -(220 + (i % 5) * 30) * out(time), scaleX: 0.22, scaleY: 0.7 }),
      ).map((mover) => ({ ...mover, light: '#ffe9a0' })),
    ],
  },
  // Flames that run around the border of a portrait.
  30000601: {
    length: 3,
    pieces: [spark, halo],
    movers: [
      { ...wheel('halo', 0, 0, '#ffb45a'), alpha: () => 0.5 },
      ...Array.from({ length: 12 }, (_, i) => runner('#ff9a3c', 54, i / 12)),
    ],
  },
};
