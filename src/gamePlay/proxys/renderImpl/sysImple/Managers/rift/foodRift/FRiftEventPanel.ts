import { timer, type View } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FRiftPanel } from './FRiftPanel';
import type { FRiftTask } from './FRiftTaskTpl';
import { getEvent } from './getEvent';

const closeTime = 2000;

/** Base of the windows in which the player chooses what to do in a place. */
export abstract class FRiftEventPanel<V extends View> extends FRiftPanel<V> {
  /** The player has chosen. */
  protected chosen = false;

  private spot = { monsterId: 0, index: 0 };

  protected openAt(monsterId: number, index: number): void {
    this.spot = { monsterId, index };
    this.chosen = false;
    timer.clear(this, this.closeMe);
    this.openMe();
  }

  override afterClose(): void {
    timer.clear(this, this.closeMe);
  }

  protected take(choice = 0, more = 0): void {
    getEvent(this.spot.monsterId, this.spot.index, choice, more);
    this.chosen = true;
  }

  /** The server has refused what was chosen. */
  protected chooseAgain(): void {
    this.chosen = false;
    timer.clear(this, this.closeMe);
  }

  /** The player shall see what has come of it. */
  protected closeSoon(): void {
    timer.once(closeTime, this, this.closeMe);
  }
}

/** What is said and offered there, in the order of the table; of one question, if that has a number. */
export function tasksOf(type: number, group?: number): FRiftTask[] {
  const query = group === undefined ? { type } : { type, group };
  const tasks = TplTable.getTbl(TplType.FRIFT_TASK).getTplUnits(query);
  return tasks.sort((a, b) => a.id - b.id);
}
