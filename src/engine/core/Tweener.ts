import { Ease, type EaseFunction } from './Ease';
import { guarded } from './errors';
import type { Timer } from './Timer';
import { Tween } from './Tween';

/** End values of some number properties of a target. */
export type TweenValues<T> = { [K in keyof T]?: number };

export interface TweenOptions {
  ease?: EaseFunction;
  /** Waits this long before the way begins. */
  delay?: number;
  /** Clears the target's other tweens first. */
  replace?: boolean;
  /** Runs after every step with the fraction of the way that is done. */
  step?: (done: number) => void;
  /** Runs after the exact end values are written and the tween is forgotten. */
  end?: () => void;
}

/** Moves number properties of objects over time, on one timer. */
export class Tweener {
  private tweens: Tween[] = [];

  constructor(private readonly timer: Timer) {}

  /** Moves from the values that the target has when the delay is over. */
  to<T extends object>(
    target: T,
    values: TweenValues<T>,
    ms: number,
    options: TweenOptions = {},
  ): Tween {
    return this.add(target, values as Record<string, number>, ms, options);
  }

  /** Writes the given values at once and moves back to those that the target had. */
  from<T extends object>(
    target: T,
    values: TweenValues<T>,
    ms: number,
    options: TweenOptions = {},
  ): Tween {
    const record = target as Record<string, number>;
    const back: Record<string, number> = {};
    if (options.replace) this.clearAll(target);
    for (const [key, value] of Object.entries(values as Record<string, number>)) {
      back[key] = record[key]!;
      record[key] = value;
    }
    return this.add(target, back, ms, { ...options, replace: false });
  }

  /** Stops a target's tweens where they stand; their end calls do not run. */
  clearAll(target: object): void {
    for (const tween of this.tweens) {
      if (tween.target === target) tween.clear();
    }
  }

  isTweening(target: object): boolean {
    return this.tweens.some((tween) => tween.active && tween.target === target);
  }

  update(): void {
    if (this.timer.scale === 0 || this.tweens.length === 0) return;
    for (const tween of [...this.tweens]) {
      if (tween.active) guarded(() => tween.update(this.timer.now, this.timer.frameCount));
    }
    this.tweens = this.tweens.filter((tween) => tween.active);
  }

  private add(
    target: object,
    values: Record<string, number>,
    ms: number,
    options: TweenOptions,
  ): Tween {
    if (options.replace) this.clearAll(target);
    const { now, frameCount } = this.timer;
    const tween = new Tween(target, values, ms, now + (options.delay ?? 0), frameCount, {
      ...options,
      ease: options.ease ?? Ease.linear,
    });
    this.tweens.push(tween);
    return tween;
  }
}
