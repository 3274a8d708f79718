import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Period } from './Period';

/** What one feature remembers of each player until another stretch of the period begins. */
export class PeriodState<T> {
  private readonly states = new PlayerState<{ number: number; state: T } | null>(() => null);

  /** Servers can have periods of their own. */
  constructor(
    private readonly period: Period | ((player: Player) => Period),
    private readonly first: (player: Player) => T,
  ) {}

  of(player: Player): T {
    const { number } = typeof this.period === 'function' ? this.period(player) : this.period;
    const known = this.states.of(player);
    if (known?.number === number) return known.state;
    const state = this.first(player);
    this.states.set(player, { number, state });
    return state;
  }
}
