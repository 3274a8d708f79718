import { Ease, type Point, type Sprite, tweener } from '#engine';

interface Way {
  from: Point;
  to: Point;
  time: number;
  delay?: number;
}

/** Moves something across its parent; at the end it is gone. */
export function fly(what: Sprite, { from, to, time, delay = 0 }: Way, then = () => {}): void {
  what.pos(from.x, from.y);
  tweener.to(what, { x: to.x, y: to.y }, time, {
    delay,
    ease: Ease.backIn,
    end: () => {
      what.destroy();
      then();
    },
  });
}
