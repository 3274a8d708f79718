/*
 * Keeps a day beside each state and compares it on access, so no timer is needed.
 */
import type { Player } from './Player';
import { PlayerState } from './PlayerState';
import { today } from './today';

/** What one feature remembers of each player until midnight. */
export class DailyState<T> {
  private readonly states = new PlayerState(() => this.newDay());

  constructor(private readonly begin: () => T) {}

  of(player: Player): T {
    const known = this.states.of(player);
    // Refilled in place, so the entry in `states` stays valid.
    if (known.day !== today()) Object.assign(known, this.newDay());
    return known.state;
  }

  private newDay() {
    return { day: today(), state: this.begin() };
  }
}
