import { Sprite as PixiSprite, type Texture } from 'pixi.js';

/**
 * A picture drawn at a layout size without scaling the object itself, so that it can stand for its
 * node.
 */
export class PictureView extends PixiSprite {
  readonly #quad = { minX: 0, maxX: 0, minY: 0, maxY: 0 };
  #width = 0;
  #height = 0;

  show(texture: Texture, width: number, height: number): void {
    this.#width = width;
    this.#height = height;
    if (texture === this.texture) this.onViewUpdate();
    else this.texture = texture;
  }

  override get visualBounds() {
    const { orig, trim } = this.texture;
    const part = trim ?? orig;
    const x = orig.width ? this.#width / orig.width : 0;
    const y = orig.height ? this.#height / orig.height : 0;
    const quad = this.#quad;
    quad.minX = trim ? part.x * x : 0;
    quad.minY = trim ? part.y * y : 0;
    quad.maxX = quad.minX + part.width * x;
    quad.maxY = quad.minY + part.height * y;
    return quad;
  }

  override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = 0;
    bounds.minY = 0;
    bounds.maxX = this.#width;
    bounds.maxY = this.#height;
  }
}
