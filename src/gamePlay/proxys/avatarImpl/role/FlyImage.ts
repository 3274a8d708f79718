import { tweener } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

/** A word as a picture that pops up over a role, stays for a while and sinks. */
export class FlyImage extends IconApe {
  constructor(
    picture: string,
    x: number,
    headHeight: number,
    /** Holds it as long as it lives. */
    private readonly list?: Set<FlyImage>,
  ) {
    super(picture);
    list?.add(this);
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.pos(x, -headHeight - 10).alpha = 0;
    const sink = () => {
      const sunk = { y: this.y + 100, alpha: 0 };
      tweener.to(this, sunk, 300, { delay: 2000, end: () => this.destroy() });
    };
    const settle = () => {
      tweener.to(this, { scaleX: 1, scaleY: 1 }, 100, { end: sink });
    };
    tweener.to(this, { scaleX: 1.5, scaleY: 1.5, alpha: 1 }, 200, { end: settle });
  }

  override destroy(children = true): void {
    this.list?.delete(this);
    super.destroy(children);
  }
}
