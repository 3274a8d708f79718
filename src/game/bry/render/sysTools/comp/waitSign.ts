import { create, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { Gears } from './Gears';

/** A wait of so many milliseconds needs no sign. */
const short = 1500;

/** Says that the client waits for the server, and has not missed a tap. */
class WaitSign {
  private gears: Gears | null = null;

  /** The server has yet to answer, or to say more. */
  show(text = '正在进入游戏...'): void {
    if (!this.gears) timer.once(short, this, this.appear, [text]);
  }

  hide(): void {
    timer.clear(this, this.appear);
    this.gears?.destroy();
    this.gears = null;
  }

  private appear(text: string): void {
    const gears = create(Gears);
    gears.labProgress.text = text;
    gears.centerX = 0;
    gears.centerY = 0;
    this.gears = BRYRender.myAlert.addChild(gears);
  }
}

export const waitSign = new WaitSign();
