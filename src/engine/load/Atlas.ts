import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import type { AtlasData, AtlasFrame } from './AtlasData';

/** A loaded atlas: its pictures in the order of the file, each as wide as before the packing. */
export class Atlas {
  readonly textures: readonly Texture[];

  constructor(
    data: AtlasData,
    readonly source: TextureSource,
  ) {
    this.textures = data.frames.map((frame) => cut(source, data.prefix + frame.name, frame));
  }
}

function cut(source: TextureSource, label: string, frame: AtlasFrame): Texture {
  const { x, y, w, h, sourceW, sourceH, offsetX, offsetY } = frame;
  return new Texture({
    source,
    label,
    frame: new Rectangle(x, y, w, h),
    orig: new Rectangle(0, 0, sourceW, sourceH),
    trim: new Rectangle(offsetX, offsetY, w, h),
  });
}
