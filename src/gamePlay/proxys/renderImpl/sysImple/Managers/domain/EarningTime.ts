import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';

const full = '[hour]:[mm]:[ss]';

/** For how long a territory has been earning; it stops when the territory is full. */
export class EarningTime {
  private readonly timer: TimerServer;

  /** In milliseconds. */
  private most = 0;

  /** As it was told last; empty when nothing earns. */
  text = '';

  constructor(
    private readonly tell: (text: string) => void,
    format = full,
  ) {
    this.timer = new TimerServer(TimerCountMode.COUNT_FORWARD, true, format);
    this.timer.timerListener = (passed: number, text) => {
      if (passed < this.most) this.show(text);
      else this.fill();
    };
  }

  /** Takes the second of the server from which it earns, 0 for none, and the most seconds. */
  start(since: number, most: number): void {
    this.stop();
    if (!since) return;
    this.most = most * 1000;
    const passed = (MyLogicData.data.serverNow - since) * 1000;
    if (passed >= this.most) this.fill();
    else this.timer.startCount(Math.max(0, passed));
  }

  stop(): void {
    this.timer.stopCount();
    this.show('');
  }

  private fill(): void {
    this.timer.stopCount();
    this.show(TimerServer.formatByMiniSec(full, this.most, true));
  }

  private show(text: string): void {
    this.text = text;
    this.tell(text);
  }
}
