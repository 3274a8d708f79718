import type { Player } from '../Player';
import { goodsOf } from './rewards';

/**
 * What is drawn by lot besides boxes, by the kinds of the request `3.62`: the function takes the
 * count as the request has it, or refuses.
 */
export const draws = new Map<number, (player: Player, count: number) => void>();

/** One of the rows, each as likely as its rate says. */
export function drawLot<T>(rows: readonly T[], rateOf: (row: T) => number): T {
  let left = Math.random() * rows.reduce((sum, row) => sum + rateOf(row), 0);
  const drawn = rows.find((row) => {
    left -= rateOf(row);
    return left < 0;
  });
  return drawn ?? rows.at(-1)!;
}

/** Tells the client what a draw has brought, in the order in which it was drawn. */
export function tellDrawn(player: Player, kind: number, goods: readonly string[]): void {
  const all = goods.flatMap(goodsOf);
  player.result('3.63', 0, {
    parm1: kind,
    erritems: all.map(({ itemid }) => itemid),
    deleteitems: all.map(({ itemcount }) => itemcount),
  });
}
