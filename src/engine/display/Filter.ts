import type { Filter as PixiFilter } from 'pixi.js';

/** Changes how a subtree looks; one object may serve many nodes. */
export interface Filter {
  /** Made on first use, which needs a page. */
  readonly pixi: PixiFilter;
}
