import { create, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { Gears } from './Gears';

/** A wait of so many milliseconds needs no sign. */
const short = 1500;

/** Says on the way into the game that the client waits for the server, and has not missed a tap. */
class WaitSign {
  private gears: Gears | null = null;

  /** The server has yet to answer, or to say more. */
  show(): void {
    if (!this.gears) timer.once(short, this, this.appear);
  }

  hide(): void {
    timer.clear(this, this.appear);
    this.gears?.destroy();
    this.gears = null;
  }

  private appear(): void {
    const gears = create(Gears);
    gears.labProgress.text = '正在进入游戏...';
    gears.centerX = 0;
    gears.centerY = 0;
    this.gears = BRYRender.myAlert.addChild(gears);
  }
}

export const waitSign = new WaitSign();
