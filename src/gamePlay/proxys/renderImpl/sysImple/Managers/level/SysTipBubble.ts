import { create, timer } from '#engine';
import { TipBubble } from './TipBubble';

const shownTime = 4000;

/** The one bubble that points out a feature. It goes away by itself, and is hidden during guides. */
export class SysTipBubble extends TipBubble {
  private static me: SysTipBubble | null = null;

  static getMe(): SysTipBubble {
    if (!SysTipBubble.me || SysTipBubble.me.destroyed) SysTipBubble.me = create(SysTipBubble);
    return SysTipBubble.me;
  }

  override tip(...args: Parameters<TipBubble['tip']>): void {
    const [, sysIcon] = args;
    if (!sysIcon.stage) return;
    super.tip(...args);
    timer.once(shownTime, this, this.closeTip);
  }
}
