import type { Player } from './Player';

/** What one feature remembers of each player. */
export class PlayerState<T> {
  private readonly states = new WeakMap<Player, T>();

  /** The function makes the state of a player who is new to the feature. */
  constructor(private readonly first: (player: Player) => T) {}

  of(player: Player): T {
    if (!this.states.has(player)) this.states.set(player, this.first(player));
    return this.states.get(player)!;
  }

  /** Puts another state in the place of the present one, or of the first. */
  set(player: Player, state: T): void {
    this.states.set(player, state);
  }
}
