import type { Sprite } from '../display/Sprite';
import { type DragOptions, DragRun } from './DragRun';

const runs = new Map<Sprite, DragRun>();

/**
 * Lets nodes follow the pointer that is down. A dragged node raises 'dragMove' for every step,
 * those of a glide included, and 'dragEnd'.
 */
export const drag = {
  start(sprite: Sprite, options: DragOptions = {}): void {
    runs.get(sprite)?.end();
    if (!sprite.stage) return;
    runs.set(sprite, new DragRun(sprite, sprite.stage, options, forget));
  },

  stop(sprite: Sprite): void {
    runs.get(sprite)?.stop();
  },

  /** Leaves the node where it is, without a glide. */
  end(sprite: Sprite): void {
    runs.get(sprite)?.end();
  },
};

function forget(run: DragRun): void {
  if (runs.get(run.sprite) === run) runs.delete(run.sprite);
}
