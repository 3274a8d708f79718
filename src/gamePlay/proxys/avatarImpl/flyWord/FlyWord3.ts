/*
 * Three tweens in a chain, each started by the end of the one before: swell and appear, settle,
 * then wait and leave.
 */
import { type Point, tweener } from '#engine';
import { FlyWord } from './FlyWord';

const height = 180;
const slide = 100;

/** Is stamped over its place, waits, and slides away from the attacker. */
export class FlyWord3 extends FlyWord {
  constructor({ x, y }: Point, text: string, font: string, attacker: Point) {
    super(text, font);
    this.pos(x, y - height).alpha = 0;
    // `Math.sign` gives 0 for an equal x, and the word then fades on the spot.
    const away = { x: x + Math.sign(x - attacker.x) * slide, alpha: 0 };
    const leave = () => {
      tweener.to(this, away, 300, { delay: 1500, end: () => this.dispose() });
    };
    const settle = () => {
      tweener.to(this, { scaleX: 1, scaleY: 1 }, 100, { end: leave });
    };
    tweener.to(this, { scaleX: 1.5, scaleY: 1.5, alpha: 1 }, 50, { end: settle });
  }
}
