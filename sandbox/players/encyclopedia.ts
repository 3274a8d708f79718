import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { heroesOf } from './heroes';

interface Encyclopedia {
  /** Template ids of the heroes that the player has had. */
  met: Set<number>;
  /** Those whose reward was taken. */
  taken: Set<number>;
}

const books = new PlayerState<Encyclopedia>(() => ({ met: new Set(), taken: new Set() }));

/** With the heroes that the player has now. */
export function encyclopediaOf(player: Player): Encyclopedia {
  const book = books.of(player);
  for (const { cardid } of heroesOf(player)) book.met.add(cardid);
  return book;
}
