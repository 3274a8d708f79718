import type { Sprite } from '#engine';

/** Shapes of cool-down masks. */
export class BmpTools {
  /** Cool-downs have no sector: the sprite stays as it is. */
  static drawSector(
    _sprite: Sprite,
    _x = 200,
    _y = 200,
    _radius = 100,
    _angle = 60,
    _startAngle = 270,
    _lineColor = '#ff0000',
    _fillColor = '#00ff00',
  ): void {}
}
