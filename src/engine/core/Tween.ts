import type { EaseFunction } from './Ease';

interface Steps {
  ease: EaseFunction;
  step?: (done: number) => void;
  end?: () => void;
}

/** One running movement; made by a `Tweener`. */
export class Tween {
  active = true;

  /** The moved properties with their values at both ends of the way. */
  private readonly keys: readonly string[];
  private readonly ends: readonly number[];
  private begins: readonly number[] | null = null;

  constructor(
    readonly target: object,
    private readonly values: Record<string, number>,
    private readonly ms: number,
    private readonly start: number,
    private readonly madeInFrame: number,
    private readonly steps: Steps,
  ) {
    this.keys = Object.keys(values);
    this.ends = Object.values(values);
  }

  /** Stops where it stands, without the end call. */
  clear(): void {
    this.active = false;
  }

  /** Jumps to the end values and runs the end call now. */
  finish(): void {
    if (!this.active) return;
    this.active = false;
    Object.assign(this.target, this.values);
    this.steps.step?.(1);
    this.steps.end?.();
  }

  /** A tween never ends in the frame that made it, so chains of zero length cannot recurse. */
  update(now: number, frame: number): void {
    if (now < this.start || frame === this.madeInFrame) return;
    const target = this.target as Record<string, number>;
    this.begins ??= this.keys.map((key) => Number(target[key]));
    const fraction = this.ms > 0 ? (now - this.start) / this.ms : 1;
    if (fraction >= 1) {
      this.finish();
      return;
    }
    const done = this.steps.ease(fraction);
    for (let i = 0; i < this.keys.length; i++) {
      const begin = this.begins[i]!;
      target[this.keys[i]!] = begin + (this.ends[i]! - begin) * done;
    }
    this.steps.step?.(done);
  }
}
