import { dianjiang2UI } from '#src/gamePlay/ui/activity/dianjiang2UI';
import { barOf } from '../shared/barOf';
import type { EventEntry } from '../shared/entries';
import { TablePopup } from './TablePopup';

const cellWidth = 106;

interface Targets {
  targets: EventEntry[];
  /** The summons that the player has made. */
  count: number;
}

/** Rewards for many summons of an event. */
export class CardTableRwd extends TablePopup<dianjiang2UI, Targets> {
  constructor() {
    super(dianjiang2UI);
  }

  protected override render(): void {
    const { labCount, listRwd, proVal } = this.view;
    const { targets, count } = this.content;
    const needed = targets.map(({ tpl }) => tpl.param1);
    // The numbers stand in the middle of their cells.
    const first = cellWidth / 2 + listRwd.x - proVal.x;
    const whole = needed.length * cellWidth;
    labCount.text = count;
    listRwd.array = targets;
    Object.assign(proVal, barOf(count, needed, { start: first, first, pitch: cellWidth, whole }));
  }
}
