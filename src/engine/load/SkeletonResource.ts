import type { Texture, TextureSource } from 'pixi.js';

/** The content of a skeleton file "ID.sk": JSON in the open DragonBones 5 format. */
export interface SkeletonFile {
  skeleton: object;
  /** Where the parts lie in the picture beside the file; `imagePath` is the picture's name. */
  atlas: { imagePath: string };
}

/** A loaded skeleton file with its picture. */
export class SkeletonResource {
  constructor(
    readonly skeleton: object,
    readonly atlas: object,
    readonly texture: Texture,
  ) {}

  get source(): TextureSource {
    return this.texture.source;
  }
}
