import { clock } from '../time/Clock';
import { day } from '../time/zone';
import type { EventRow } from './rows';

/** An event from its beginning to its end, and what a player has done in it. */
export class EventRun {
  /** What the event counts of the player. */
  counted = 0;

  /** How often each entry was taken. */
  readonly taken = new Map<number, number>();

  /** Its end has had its consequences. */
  isClosed = false;

  constructor(
    readonly row: EventRow,
    readonly begins: number,
    public ends: number,
  ) {}

  get isOpen(): boolean {
    return this.begins <= clock.now && clock.now < this.ends;
  }

  /** The client reckons with whole days up to the end. */
  get period(): { begintime: number; duretime: number } {
    const duretime = Math.max(1, Math.ceil((this.ends - this.begins) / day));
    return { begintime: Math.floor(this.ends) - duretime * day, duretime };
  }
}
