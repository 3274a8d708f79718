import type { Player } from './Player';

/** What one feature remembers of each player. */
export class PlayerState<T> {
  private readonly states = new WeakMap<Player, T>();

  /** The function makes the state of a player who is new to the feature. */
  constructor(private readonly first: (player: Player) => T) {}

  of(player: Player): T {
    const state = this.states.get(player) ?? this.first(player);
    this.states.set(player, state);
    return state;
  }

  /** Puts another state in the place of the present one, or of the first. */
  set(player: Player, state: T): void {
    this.states.set(player, state);
  }
}
