import { type Point, type Sprite, timer } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';

const idleStep = 330;
const fastStep = 80;
const steadyStep = 165;

/** Seconds of the fast run. */
const fastTime = 2;

/** From so many places before the prize on, the light slows down: the time before each step. */
const slowing = [165, 330, 500, 1500];
const rest = 330;

/** The light that walks from prize to prize, and stops on the one that is won. */
export class WheelLight {
  private at = 0;
  private target = 0;
  private end = 0;
  private landed: (() => void) | null = null;

  constructor(
    private readonly light: Sprite,
    private readonly places: readonly Point[],
    private readonly ticked: () => void,
  ) {}

  /** Walks slowly; from the first place, or on from where it stands. */
  idle(at = this.at): void {
    this.stop();
    this.stand(at);
    timer.loop(idleStep, this, this.step);
  }

  /** Runs for a while, and comes to rest on the place. */
  run(target: number, landed: () => void): void {
    this.stop();
    this.target = target;
    this.landed = landed;
    this.end = now() + fastTime;
    timer.loop(fastStep, this, this.runFast);
  }

  stop(): void {
    timer.clearAll(this);
    this.landed = null;
  }

  private runFast(): void {
    if (now() < this.end) {
      this.tick();
      return;
    }
    timer.clearAll(this);
    timer.loop(steadyStep, this, this.runSteadily);
  }

  private runSteadily(): void {
    const { length } = this.places;
    if ((this.target - this.at + length) % length !== slowing.length) {
      this.tick();
      return;
    }
    timer.clearAll(this);
    this.slowDown(0);
  }

  private slowDown(steps: number): void {
    if (steps > 0) this.tick();
    const wait = slowing[steps];
    if (wait) timer.once(wait, this, this.slowDown, [steps + 1]);
    else timer.once(rest, this, this.land);
  }

  private land(): void {
    const { landed } = this;
    this.landed = null;
    landed?.();
  }

  private tick(): void {
    this.step();
    this.ticked();
  }

  private step(): void {
    this.stand((this.at + 1) % this.places.length);
  }

  private stand(at: number): void {
    this.at = at;
    this.light.pos(this.places[at]!.x, this.places[at]!.y);
  }
}

const now = () => MyLogicData.data.serverNow;
