import { Sprite } from '#engine';

/** The layer that scrolls; it stands on whole pixels, or the seams between the tiles would show. */
export class MapLayer extends Sprite {
  override get x(): number {
    return super.x;
  }

  override set x(value: number) {
    super.x = Math.floor(value);
  }

  override get y(): number {
    return super.y;
  }

  override set y(value: number) {
    super.y = Math.floor(value);
  }
}
