import { blur, round } from '../../art/paint';
import type { Change } from '../skeleton/Bone';
import type { Piece } from '../skeleton/packPieces';
import type { Mover } from './Effect';

// White pieces, which each use gives its colour, and the ways in which they move.

export const spark: Piece = {
  name: 'spark',
  svg: `<circle r="20" fill="${round('#ffffff', '#ffffffcc 25%', '#ffffff44 55%', '#ffffff00')}"/>`,
  box: [-20, -20, 40, 40],
};

/** A ring of signs around something holy. */
export const halo: Piece = {
  name: 'halo',
  svg:
    `<g fill="none" stroke="#ffffff"><circle r="52" stroke-width="7" opacity=".3" filter="${blur(3)}"/>` +
    '<circle r="52" stroke-width="2.4"/><circle r="43" stroke-width="1.4"/>' +
    '<circle r="47.5" stroke-width="6" stroke-dasharray="5 7.4 11 7.4"/></g>',
  box: [-62, -62, 124, 124],
};

export const swirl: Piece = {
  name: 'swirl',
  svg:
    `<g fill="none" stroke="#ffffff" stroke-linecap="round" filter="${blur(1)}">` +
    [0, 120, 240]
      .map(
        (angle) =>
          `<path d="M4 0C14-18 40-14 46 12" stroke-width="6" transform="rotate(${angle})"/>` +
          `<path d="M10 10C26 6 36 18 34 34" stroke-width="3" opacity=".6" transform="rotate(${angle})"/>`,
      )
      .join('') +
    '</g>',
  box: [-54, -54, 108, 108],
};

export const wave = (time: number) => Math.sin(time * Math.PI * 2);

/** One piece after the other on the same way, each unseen where it begins anew. */
export function stream(
  piece: string,
  count: number,
  place: (index: number) => { x: number; y: number },
  way: (time: number, index: number) => Partial<Change>,
): Mover[] {
  return Array.from({ length: count }, (_, i) => {
    const own = (time: number) => (time + ((i * 0.57) % 1)) % 1;
    return {
      piece,
      ...place(i),
      move: (time) => way(own(time), i),
      alpha: (time) => Math.sin(own(time) * Math.PI),
    };
  });
}

/** Sparks that rise from a place of the given width. */
export function motes(
  x: number,
  y: number,
  width: number,
  height: number,
  count: number,
  light: string,
) {
  const place = (i: number) => ({ x: x + (((i * 0.755) % 1) - 0.5) * width, y });
  return stream('spark', count, place, (time, i) => {
    const size = 0.14 + (i % 3) * 0.07;
    return { x: 5 * wave(time + i / 5), y: -height * time, scaleX: size, scaleY: size };
  }).map((mover) => ({ ...mover, light }));
}

/** A light that breathes. */
export function glow(x: number, y: number, light: string, size: number, phase = 0): Mover {
  return {
    piece: 'spark',
    x,
    y,
    light,
    move: (time) => {
      const now = size * (1 + 0.08 * wave(time * 2 + phase));
      return { scaleX: now, scaleY: now };
    },
    alpha: (time) => 0.55 + 0.2 * wave(time + phase) + 0.1 * wave(time * 3 + phase),
  };
}

export function wheel(piece: string, x: number, y: number, light: string, size = 1): Mover {
  return {
    piece,
    x,
    y,
    light,
    move: (time) => ({ turn: time * 360, scaleX: size, scaleY: size }),
    alpha: (time) => 0.7 + 0.25 * wave(time * 2),
  };
}
