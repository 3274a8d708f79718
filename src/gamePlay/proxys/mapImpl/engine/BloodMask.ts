import { Ease, type Point, Sprite, tweener } from '#engine';

const radius = 100;
const flashTime = 300;

/** A red light that spreads over the map and is gone. */
export class BloodMask extends Sprite {
  constructor() {
    super();
    this.input = 'off';
    this.blend = 'multiply';
    this.drawing.circle(0, 0, radius, '#FF0000');
    this.scale(0);
  }

  flash({ x, y }: Point): void {
    this.pos(x, y).scale(0);
    const options = { ease: Ease.circIn, replace: true, end: () => this.scale(0) };
    tweener.to(this, { scaleX: 10, scaleY: 10 }, flashTime, options);
  }
}
