import { Box, create, pool, type Sprite } from '#engine';
import { IconApe } from '../../comp/IconApe';

const margin = { left: 40, top: 5 };

/** One floating message: a ground that is as wide as its text, with the text on it. */
export abstract class SysMsg extends Box {
  private readonly ground = create(IconApe, 'xtpzdi.png', true, false);

  constructor(private readonly poolName: string) {
    super();
    this.input = 'off';
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.centerX = 0;
    this.addChild(this.ground);
  }

  /** Keeps the message for the next text of its kind. */
  giveBack(): void {
    pool.give(this.poolName, this);
  }

  protected fitTo(text: Sprite): void {
    text.pos(margin.left, margin.top);
    this.ground.width = text.width + 2 * margin.left;
  }
}
