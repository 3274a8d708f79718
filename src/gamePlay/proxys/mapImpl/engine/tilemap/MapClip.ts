import { Picture } from '#engine';

/** One tile of a map's picture. */
export class MapClip extends Picture {
  /** Place among all tiles, row by row. */
  index = 0;
  clipX = 0;
  clipY = 0;

  constructor(bitmapData: Picture['bitmapData'] = null) {
    super();
    this.bitmapData = bitmapData;
  }
}
