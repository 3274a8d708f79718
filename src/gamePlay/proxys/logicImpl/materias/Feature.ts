import { Record } from './Record';

/** The portrait and the figure of a creature. */
export class Feature extends Record<{ head?: number; model?: number }> {
  get head(): number | undefined {
    return this.v('head');
  }

  get model(): number | undefined {
    return this.v('model');
  }
}
