import type { Player } from '../Player';

/** A shop that sells each of its offers once. */
export interface OfferShop {
  open(player: Player): void;
  buy(player: Player, id: number): void;
}

/** The features enter theirs by the kinds of the messages. */
export const offerShops = new Map<number, OfferShop>();

/** What is wrong with a purchase. */
export const unknownOffer = 1;
export const soldOffer = 2;
export const tooPoorForOffer = 3;
