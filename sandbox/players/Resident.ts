import { Player } from '../Player';
import type { Sandbox } from '../Sandbox';

/** Somebody who lives on the server without a client: a player like all others for every feature. */
export class Resident extends Player {
  /** The power of his line-ups, by their types: he never grows, so it is counted once. */
  readonly powers = new Map<number, number>();

  constructor(
    server: Sandbox,
    readonly id: number,
  ) {
    super(`resident-${id}`, server);
  }

  /** Every fourth one is away. */
  override get isPresent(): boolean {
    return this.id % 4 !== 0;
  }
}
