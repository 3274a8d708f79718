import type { Player } from './Player';
import { PlayerState } from './PlayerState';
import type { Draft } from './protocol/Draft';

/** The place of the bag among a role's containers. */
export const bag = 3;
/** Ids of items are large, so that a client keeps the items in the order in which they came. */
const firstId = 2 ** 40;

type Item = Draft<netData.stItem> & { i64ItemID: number; dwCount: number };

const yesterday = Math.floor(Date.now() / 1000) - 86_400;

/** Template ids and counts of the first items. */
const firstItems: readonly (readonly [id: number, count: number, endtime?: number])[] = [
  [202001, 1],
  [201001, 20],
  [201002, 8],
  [201004, 10],
  [202003, 3],
  [203002, 36],
  [204002, 5],
  [101001, 1],
  [101051, 1],
  [301204, 12],
  [202010, 1, yesterday],
  // One that the tables do not know.
  [999999, 1],
];

export const bags = new PlayerState<Map<number, Item>>(() => {
  const items = firstItems.map(([dwBaseID, dwCount, endtime = 0], index): Item => {
    const place = { btLocation: bag, btIndex: index };
    return { i64ItemID: firstId + index, dwBaseID, dwCount, endtime, ...place };
  });
  return new Map(items.map((item) => [item.i64ItemID, item]));
});

/** Adds to a stack, or begins one, and tells the client. */
export function give(player: Player, dwBaseID: number, count: number): void {
  const items = bags.of(player);
  const held = [...items.values()].find((item) => item.dwBaseID === dwBaseID);
  const i64ItemID = Math.max(firstId, ...items.keys()) + 1;
  const item: Item = held ?? { i64ItemID, dwBaseID, dwCount: 0, btLocation: bag };
  item.dwCount += count;
  items.set(item.i64ItemID, item);
  player.send('3.2', 'stCretUpdateItem', { btPosition: bag, item });
}

/** Takes some of a stack, or all, and tells the client. */
export function take(player: Player, item: Item, count: number): void {
  item.dwCount -= count;
  if (item.dwCount > 0) {
    player.send('3.2', 'stCretUpdateItem', { btPosition: bag, item });
    return;
  }
  bags.of(player).delete(item.i64ItemID);
  player.send('3.1', 'stCretDeleteItem', { btPosition: bag, i64Id: item.i64ItemID });
}
