import { PlayerState } from '../PlayerState';

/** Another hero that a player can have in the place of one of his own. */
export interface Exchange {
  source: number;
  cardid: number;
}

/** What waits for an answer of the player. */
export const exchanges = new PlayerState<Exchange | null>(() => null);
