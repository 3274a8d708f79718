import type { Sprite } from '#engine';
import { type RelicCellInfo, type RelicControls, RelicGrid } from './RelicGrid';

interface Choice extends RelicCellInfo {
  /** It is the relic that wakes up next. */
  select: boolean;
}

/** A relic in the list of all. */
export class RelicSelectBox extends RelicGrid<Choice, RelicControls & { selectBox: Sprite }> {
  protected override showRecord(info: Choice): void {
    super.showRecord(info);
    this.controls.selectBox.visible = info.select;
  }
}
