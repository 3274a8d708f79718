import { Box, create, pool, type Sprite } from '#engine';
import { IconApe } from '../../comp/IconApe';

const margin = { left: 40, top: 5 };

/** The screen has no room for wider texts: they become smaller. */
const widest = 670;

/** One floating message: a ground that is as wide as its text, with the text on it. */
export abstract class SysMsg extends Box {
  /** It tells what the player has got. */
  isGain = false;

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
    const size = Math.min(1, widest / text.width);
    text.scale(size).pos(margin.left, margin.top + (text.height * (1 - size)) / 2);
    this.ground.width = text.width * size + 2 * margin.left;
  }
}
