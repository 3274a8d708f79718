import { clock, frameLoop } from '#engine';
import { loseTime, stepTime, tellTime } from './steppedTime';

const frame = 20;

/** Lets the game's time stand still, for pictures of moments; that of the server too. */
export const heldTime = {
  async hold(): Promise<void> {
    const { source } = clock;
    const start = source();
    clock.source = () => start;
    frameLoop.frame = () => {};
    heldTime.release = () => {
      const lost = source() - start;
      clock.source = () => source() - lost;
      Reflect.deleteProperty(frameLoop, 'frame');
      loseTime(lost);
      return tellTime();
    };
    await fetch('/clock/stop');
  },

  /** Lets some of the time go by; only the last frame is drawn. */
  pass(ms: number): void {
    const { draw } = frameLoop;
    frameLoop.draw = null;
    for (let time = frame; time < ms; time += frame) stepTime(frame);
    frameLoop.draw = draw;
    stepTime(frame);
  },

  async release(): Promise<void> {},
};
