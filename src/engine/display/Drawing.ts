import { Graphics } from 'pixi.js';

const radians = Math.PI / 180;

/** Simple filled shapes and lines; cheap enough to be drawn anew every frame. */
export class Drawing {
  readonly pixi = new Graphics();

  clear(): this {
    this.pixi.clear();
    return this;
  }

  rect(x: number, y: number, width: number, height: number, color: string, alpha = 1): this {
    this.pixi.rect(x, y, width, height).fill({ color, alpha });
    return this;
  }

  roundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    color: string,
    alpha = 1,
  ): this {
    this.pixi.roundRect(x, y, width, height, radius).fill({ color, alpha });
    return this;
  }

  circle(x: number, y: number, radius: number, color: string, alpha = 1): this {
    this.pixi.circle(x, y, radius).fill({ color, alpha });
    return this;
  }

  /** Clockwise from one angle to another; 0 is three o'clock, a full turn gives the disc. */
  sector(
    x: number,
    y: number,
    radius: number,
    from: number,
    to: number,
    color: string,
    alpha = 1,
  ): this {
    if (to <= from) return this;
    if (to - from >= 360) return this.circle(x, y, radius, color, alpha);
    this.pixi
      .moveTo(x, y)
      .arc(x, y, radius, from * radians, to * radians)
      .closePath()
      .fill({ color, alpha });
    return this;
  }

  line(x1: number, y1: number, x2: number, y2: number, color: string, width = 1, alpha = 1): this {
    this.pixi.moveTo(x1, y1).lineTo(x2, y2).stroke({ color, alpha, width });
    return this;
  }
}
