import { animationInterval, clock, Sprite, timer } from '#engine';

/**
 * Plays by the time that has passed, not by its ticks: a late one skips frames. It ticks only while
 * it is on the stage.
 */
export class AnimationBase extends Sprite {
  loop = false;
  isPlaying = false;

  private startTime = 0;
  private place = 0;
  private cycle = 600;
  private cycleFactor = 1;
  private tickTime = animationInterval;

  constructor() {
    super();
    this.on('display', this, this.checkTicks);
    this.on('undisplay', this, this.checkTicks);
  }

  /** Milliseconds of one cycle; a new one keeps the progress. */
  get cycleTime(): number {
    return this.cycle;
  }

  set cycleTime(value: number) {
    if (!(value > 0)) return;
    this.cycle = value;
    this.progress = this.place;
  }

  get cycleScale(): number {
    return this.cycleFactor;
  }

  set cycleScale(value: number) {
    if (!(value > 0)) return;
    this.cycleFactor = value;
    this.progress = this.place;
  }

  /** From 0 to 1. */
  get progress(): number {
    return this.place;
  }

  set progress(value: number) {
    if (!(value >= 0)) return;
    this.place = value;
    this.startTime = clock.now - value * this.wholeCycle;
  }

  get interval(): number {
    return this.tickTime;
  }

  set interval(value: number) {
    this.tickTime = value;
    if (value > 0) this.checkTicks();
  }

  /** Milliseconds since the start. */
  get pastTime(): number {
    return clock.now - this.startTime;
  }

  init(_data?: object): void {}

  play(progress = 0, loop = true): void {
    this.progress = progress;
    this.loop = loop;
    if (this.isPlaying) return;
    this.isPlaying = true;
    this.checkTicks();
  }

  stop(): void {
    this.isPlaying = false;
    this.checkTicks();
  }

  /** Draws the present progress. */
  updateFrame(): void {}

  /** Runs at the end of a cycle that is not repeated. */
  loopComplete(): void {}

  dispose(): void {
    this.stop();
    this.destroy();
  }

  private get wholeCycle(): number {
    return this.cycle * this.cycleFactor;
  }

  private checkTicks(): void {
    if (this.isPlaying && this.stage) timer.loop(this.tickTime, this, this.tick);
    else timer.clear(this, this.tick);
  }

  private tick(): void {
    const passed = this.pastTime;
    this.place = (passed % this.wholeCycle) / this.wholeCycle;
    if (!this.loop && passed >= this.wholeCycle) {
      this.place = 1;
      this.stop();
      this.loopComplete();
    }
    if (!this.destroyed) this.updateFrame();
  }
}
