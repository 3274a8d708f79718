import type { Change } from '../../skeleton/Bone';
import type { Mover } from '../Effect';

/** Quick at first, then slower and slower. */
export const out = (time: number) => 1 - (1 - time) ** 3;

/** Slow at first, then faster and faster. */
export const into = (time: number) => time ** 2;

const vanish = (time: number) => Math.min(1, time * 8) * Math.min(1, (1 - time) * 2.2);

interface Show {
  x?: number;
  y?: number;
  light?: string;
  alpha?: (time: number) => number;
}

/** Shows a piece once within the effect; its functions get the part that is over of its own time. */
export function once(
  piece: string,
  [from, to]: readonly [number, number],
  way: (time: number) => Partial<Change>,
  { x = 0, y = 0, alpha = vanish, light }: Show = {},
): Mover {
  const own = (time: number) => Math.min(1, Math.max(0, (time - from) / (to - from)));
  return {
    piece,
    x,
    y,
    ...(light && { light }),
    move: (time) => way(own(time)),
    alpha: (time) => (time < from || time > to ? 0 : alpha(own(time))),
  };
}

export const size = (scaleX: number, scaleY = scaleX) => ({ scaleX, scaleY });

interface Scatter {
  count: number;
  reach: number;
  /** How large each is. */
  size?: number;
  during?: readonly [number, number];
  /** How far they fall meanwhile; below 0 they rise. */
  fall?: number;
  y?: number;
}

/** Pieces that fly apart. */
export function scatter(piece: string, options: Scatter): Mover[] {
  const { count, reach, size: large = 1, during = [0, 1], fall = 40, y = 0 } = options;
  return Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.3) / count) * Math.PI * 2;
    const way = reach * (i % 2 ? 1 : 0.7);
    return once(
      piece,
      during,
      (time) => ({
        x: Math.cos(angle) * way * out(time),
        y: Math.sin(angle) * way * 0.8 * out(time) + fall * time ** 2,
        turn: (i % 2 ? 1 : -1) * 200 * time,
        ...size(large * (1 - 0.45 * time) * (i % 3 ? 0.8 : 1)),
      }),
      { y },
    );
  });
}
