import type { Atlas } from '#engine';

export type Frame = Atlas['textures'][number];

/** One motion of an animation in up to five directions. */
export class MotionPack {
  /** The atlas of each direction that is in use. */
  readonly urls: string[] = [];

  /** The pictures of each direction as they follow one another. */
  readonly frms: (readonly Frame[] | undefined)[] = [];
}
