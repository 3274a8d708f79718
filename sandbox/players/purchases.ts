import type { Player } from '../Player';

/** Run when a player has bought goods for money; the goods are a row of the recharge table. */
export const purchaseListeners: ((player: Player, goods: number) => void)[] = [];
