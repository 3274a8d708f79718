import { clock } from '#engine';
import { IconGrid } from './IconGrid';

/** The cell of the bag, which handles clicks itself. */
export class BagGrid extends IconGrid {
  /** Shows how long the item still cools down. */
  checkCD(): void {
    const { lastCDTime = 0, dwRestCDTime = 0 } = this._info;
    if (clock.now < lastCDTime + dwRestCDTime) this.startColdMe(dwRestCDTime);
  }

  protected override clickHandler(): void {}
}
