import { guarded } from './errors';
import { beforeDraw, clock, combatTimer, combatTweener, timer, tweener } from './timers';

/** Frames of a page that gets few, and how much of its time is cut into them. */
const shortFrame = 50;
const longestCut = 60_000;

/**
 * Runs the frames: main timer, its tweens, combat timer, its tweens, the skeletons and other
 * things that move by themselves, the calls before drawing, the drawing.
 */
export class FrameLoop {
  /** Draws the stage; none while nothing is to be drawn. */
  draw: (() => void) | null = null;

  /** Run between the tweens and the drawing; each gets the frame's length. */
  private readonly movers = new Set<(elapsed: number) => void>();

  addMover(mover: (elapsed: number) => void): void {
    this.movers.add(mover);
  }

  removeMover(mover: (elapsed: number) => void): void {
    this.movers.delete(mover);
  }

  /** One frame that lasts as long as the clock says. */
  frame(): void {
    this.run(clock.tick());
  }

  /**
   * The time since the last frame, in short ones. What happens in a chain, such as a battle, goes on by
   * one link a frame: in a page that gets one a second it would almost stand still.
   */
  catchUp(): void {
    const elapsed = clock.measure();
    let left = Math.min(elapsed, longestCut);
    if (elapsed > left) this.step(elapsed - left);
    for (; left > 0; left -= shortFrame) this.step(Math.min(left, shortFrame));
  }

  /** One frame of a given length; tests call it by hand. */
  step(elapsed: number): void {
    clock.advance(elapsed);
    this.run(elapsed);
  }

  private run(elapsed: number): void {
    timer.update(elapsed);
    tweener.update();
    combatTimer.update(elapsed);
    combatTweener.update();
    for (const move of this.movers) guarded(() => move(elapsed));
    beforeDraw.run();
    if (this.draw) guarded(this.draw);
  }
}

export const frameLoop = new FrameLoop();
