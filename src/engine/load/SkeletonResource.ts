import type { Texture, TextureSource } from 'pixi.js';
import type { Armature, ArmatureData } from 'pixi-dragonbones-runtime';
import { PartFactory } from './PartFactory';

/** The content of a skeleton file "ID.sk": JSON in the open DragonBones 5 format. */
export interface SkeletonFile {
  skeleton: object;
  /** Where the parts lie in the picture beside the file; `imagePath` is the picture's name. */
  atlas: { imagePath: string };
}

/** Under which the factory of a file knows the only data that it has. */
const dataName = 'file';

/** A loaded skeleton file with its picture. What stands in the file is read at once, and not kept beside that. */
export class SkeletonResource {
  /** What can move, and how. */
  readonly data: ArmatureData;

  /** Its own clock stays off: players are moved by the engine's timers. */
  private readonly factory = new PartFactory(null, false);

  constructor(
    { skeleton, atlas }: SkeletonFile,
    private readonly texture: Texture,
  ) {
    const { armatureNames, armatures } = this.factory.parseDragonBonesData(skeleton, dataName)!;
    this.factory.parseTextureAtlasData(atlas, texture, dataName);
    this.data = armatures[armatureNames[0]!]!;
  }

  get source(): TextureSource {
    return this.texture.source;
  }

  /** The moving parts for one player. */
  makeArmature(): Armature {
    return this.factory.buildArmature(this.data.name, dataName)!;
  }
}
