import type { Change } from '../skeleton/Bone';
import type { Piece } from '../skeleton/packPieces';

/** A loop of pieces that each move by themselves, about (0, 0). */
export interface Effect {
  /** Seconds. */
  length: number;
  pieces: Piece[];
  movers: Mover[];
}

/** One use of a piece. Its functions get the part of the loop that is over, from 0 to 1. */
export interface Mover {
  piece: string;
  x: number;
  y: number;
  move?: (time: number) => Partial<Change>;
  alpha?: (time: number) => number;
  /** A white piece shines in this colour. */
  light?: string;
  /** Waves in the wind, fast at its left edge; the number of its joints. */
  cloth?: number;
}
