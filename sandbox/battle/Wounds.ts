import type { Party } from './Battle';
import type { Fighter } from './Fighter';

type Mark = Pick<Fighter, 'place' | 'owner' | 'hero'>;

/**
 * What is left of fighters from one battle to the next. Heroes are known wherever they stand, and
 * whoever belongs to no player by his place: every group of enemies has wounds of its own.
 */
export class Wounds {
  /** Shares of the whole life. */
  private readonly shares = new Map<string, number>();

  /** From 0 for the dead to 1 for those without a wound. */
  shareOf(fighter: Mark): number {
    return this.shares.get(markOf(fighter)) ?? 1;
  }

  /** Wounds, heals or wakes somebody between battles. */
  set(fighter: Mark, share: number): void {
    this.shares.set(markOf(fighter), Math.min(1, Math.max(0, share)));
  }

  /** A party as it goes into a battle: the dead stay away, the others have what they have left. */
  of<P extends Party>(party: P): P {
    const living = party.fighters.filter((fighter) => this.shareOf(fighter) > 0);
    const fighters = living.map((fighter) => ({ ...fighter, health: this.shareOf(fighter) }));
    return { ...party, fighters };
  }

  /** Remembers a party as a battle has left it. */
  keep(fighters: readonly Fighter[]): void {
    for (const fighter of fighters) this.set(fighter, fighter.health ?? 1);
  }
}

function markOf({ place, owner, hero }: Mark): string {
  return hero === undefined ? `${place}` : `${owner}:${hero}`;
}
