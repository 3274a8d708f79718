import type { Player } from '../Player';

/** Goods that do not lie in the bag, because a feature keeps them in a place of its own. */
export interface GoodsKind {
  includes(item: number): boolean;
  /** As far as they can be a price. */
  countOf(player: Player, item: number): number;
  /** Gives some, or takes some away, and tells the client. */
  change(player: Player, item: number, by: number): void;
}

/** The features enter theirs; everything else that is given or paid is an item of the bag. */
export const goodsKinds: GoodsKind[] = [];
