/*
 * A word that stands 70 above its place at first, climbs another 70 within 700 ms and disposes of
 * itself when the climb ends.
 */
import { type Point, tweener } from '#engine';
import { FlyWord } from './FlyWord';

const height = 70;
const time = 700;

/** Rises over its place and fades. */
export class FlyWord2 extends FlyWord {
  constructor({ x, y }: Point, text: string, font: string) {
    super(text, font);
    this.pos(x, y - height);
    const risen = { y: y - 2 * height, alpha: 0.5 };
    tweener.to(this, risen, time, { end: () => this.dispose() });
  }
}
