import type { EaseFunction } from './Ease';

interface Steps {
  ease: EaseFunction;
  step?: (done: number) => void;
  end?: () => void;
}

/** One running movement; made by a `Tweener`. */
export class Tween {
  active = true;

  private begin: Record<string, number> | null = null;

  constructor(
    readonly target: object,
    private readonly values: Record<string, number>,
    private readonly ms: number,
    private readonly start: number,
    private readonly madeInFrame: number,
    private readonly steps: Steps,
  ) {}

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
    this.begin ??= this.read(target);
    const fraction = this.ms > 0 ? (now - this.start) / this.ms : 1;
    if (fraction >= 1) {
      this.finish();
      return;
    }
    const done = this.steps.ease(fraction);
    for (const [key, end] of Object.entries(this.values)) {
      const begin = this.begin[key]!;
      target[key] = begin + (end - begin) * done;
    }
    this.steps.step?.(done);
  }

  private read(target: Record<string, number>): Record<string, number> {
    const begin: Record<string, number> = {};
    for (const key of Object.keys(this.values)) begin[key] = Number(target[key]);
    return begin;
  }
}
