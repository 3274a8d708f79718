import { combatTweener, Ease, ProgressBar } from '#engine';

const tweenTime = 300;

/** A bar that goes to a new value instead of jumping there, at the speed of the battle. */
export class TweenProgBar extends ProgressBar {
  tween = true;

  protected override showValue(value: number): void {
    combatTweener.clearAll(this);
    if (this.tween && this.stage) {
      combatTweener.to(this, { part: value }, tweenTime, { ease: Ease.circOut });
    } else {
      this.part = value;
    }
  }
}
