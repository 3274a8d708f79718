import {
  combatTweener,
  Ease,
  type EaseFunction,
  type Point,
  type Sprite,
  type Tween,
  type TweenValues,
  tweener,
} from '#engine';

interface Shake {
  rest: Point;
  leg: Tween;
}

/** Movements that come back: one push, or a way to and fro without end. */
export class KQTween {
  /** The running shake of each display. */
  private static readonly _shakeDic = new WeakMap<Sprite, Shake>();

  /** Pushes a display away and lets it swing back; `combat` ties the time to the battle speed. */
  static shake(target: Sprite, offX: number, offY: number, time: number, combat = false): void {
    KQTween.stopShake(target);
    const tweens = combat ? combatTweener : tweener;
    const rest = { x: target.x, y: target.y };
    const swingBack = () => {
      const end = () => KQTween._shakeDic.delete(target);
      const leg = tweens.to(target, rest, time * 0.9, { ease: Ease.elasticOut, end });
      KQTween._shakeDic.set(target, { rest, leg });
    };
    const pushed = { x: rest.x + offX, y: rest.y + offY };
    const leg = tweens.to(target, pushed, time * 0.1, { ease: Ease.expoOut, end: swingBack });
    KQTween._shakeDic.set(target, { rest, leg });
  }

  /** Puts a shaking display back in its place. */
  static stopShake(target: Sprite): void {
    const shake = KQTween._shakeDic.get(target);
    if (!shake) return;
    shake.leg.clear();
    KQTween._shakeDic.delete(target);
    target.pos(shake.rest.x, shake.rest.y);
  }

  /**
   * Moves properties to the given values and back, until the target's tweens are cleared. With
   * `noBack` they jump back, and with `coverBefore` every leg ends the target's other tweens.
   */
  static to<T extends object>(
    target: T,
    props: TweenValues<T>,
    duration: number,
    easeOut?: EaseFunction,
    easeIn?: EaseFunction,
    coverBefore = true,
    delay = 0,
    noBack = false,
  ): void {
    const start: TweenValues<T> = {};
    for (const key of Object.keys(props) as (keyof T)[]) start[key] = Number(target[key]);
    const goBack = () => {
      tweener.to(target, start, duration, { ease: easeIn, replace: coverBefore, end: go });
    };
    const jumpBack = () => {
      Object.assign(target, start);
      go();
    };
    const end = noBack ? jumpBack : goBack;
    const go = () => {
      tweener.to(target, props, duration, { ease: easeOut, delay, replace: coverBefore, end });
    };
    go();
  }
}
