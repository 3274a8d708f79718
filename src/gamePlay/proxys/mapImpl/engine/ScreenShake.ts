import { type Sprite, timer } from '#engine';

export interface ShakeOrder {
  /** 0 sideways, 1 up and down, 2 both. */
  mode?: number;
  times?: number;
  offsetX?: number;
  offsetY?: number;
  /** Milliseconds between two steps. */
  speed?: number;
}

/** Shakes a layer about its zero point. */
export class ScreenShake {
  private step = 0;
  private order: Required<ShakeOrder> = { mode: 1, times: 2, offsetX: 20, offsetY: 20, speed: 32 };

  constructor(private readonly layer: Sprite) {}

  /** Begins anew when it shakes already. */
  start(order: ShakeOrder): void {
    this.stop();
    const { mode = 1, times = 2, offsetX = 20, offsetY = 20, speed = 32 } = order;
    this.order = { mode, times, offsetX, offsetY, speed };
    timer.loop(speed, this, this.shake);
  }

  private stop(): void {
    timer.clear(this, this.shake);
    this.step = 0;
    this.layer.pos(0, 0);
  }

  /** Two steps at rest and two aside, each less than the last one. */
  private shake(): void {
    const { order, step } = this;
    const phase = step % 4;
    this.step++;
    if (order.mode === 2) this.shakeRound(phase);
    else if (order.mode === 0) this.layer.x = phase > 1 ? order.offsetX : 0;
    else if (order.mode === 1) this.layer.y = phase > 1 ? order.offsetY : 0;
    if (phase > 1 && order.mode === 0) order.offsetX /= 2;
    if (phase > 1 && order.mode === 1) order.offsetY /= 2;
    if (step === 4 * order.times + 1) this.stop();
  }

  private shakeRound(phase: number): void {
    const { offsetX, offsetY } = this.order;
    if (phase % 2 === 0) this.layer.y = phase === 0 ? 0 : offsetX;
    else this.layer.x = phase === 1 ? 0 : offsetY;
  }
}
