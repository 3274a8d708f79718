import { type Sprite, timer } from '#engine';
import { KQTween } from './KQTween';

/** Lets displays fade out and in, all of them together. */
export class KQBling {
  private static readonly _blings = new Set<Sprite>();
  private static readonly _alphaT = { alpha: 1 };
  private static _inited = false;

  /** The first display of the run sets the time of one fade for all. */
  static register(target: Sprite, time = 500): void {
    KQBling._blings.add(target);
    if (KQBling._inited) return;
    KQBling._inited = true;
    KQTween.to(KQBling._alphaT, { alpha: 0 }, time);
    timer.frameLoop(1, KQBling, KQBling.blink);
  }

  /** The display is fully visible again. */
  static unregister(target: Sprite | null | undefined): void {
    if (!target) return;
    KQBling._blings.delete(target);
    target.alpha = 1;
  }

  private static blink(): void {
    for (const target of KQBling._blings) {
      if (target.destroyed) KQBling._blings.delete(target);
      else if (target.stage && target.visible) target.alpha = KQBling._alphaT.alpha;
    }
  }
}
