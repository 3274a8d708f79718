import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { changeValue, gold } from './role';

const bag = 3;
const cells = 60;

/** Ids of items are large, so that a client keeps the items in the order in which they came. */
const firstId = 2 ** 40;

/** Gold that using any item brings. */
const gain = 200;

type Item = Draft<netData.stItem> & { i64ItemID: number; dwCount: number };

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
  [202010, 1, 1],
  // One that the tables do not know.
  [999999, 1],
];

const bags = new PlayerState<Map<number, Item>>(() => {
  const items = firstItems.map(([dwBaseID, dwCount, endtime = 0], index): Item => {
    const place = { btLocation: bag, btIndex: index };
    return { i64ItemID: firstId + index, dwBaseID, dwCount, endtime, ...place };
  });
  return new Map(items.map((item) => [item.i64ItemID, item]));
});

/** Takes some of a stack, or all, and tells the client. */
function take(player: Player, item: Item, count: number): void {
  item.dwCount -= count;
  if (item.dwCount > 0) {
    player.send('3.2', 'stCretUpdateItem', { btPosition: bag, item });
    return;
  }
  bags.of(player).delete(item.i64ItemID);
  player.send('3.1', 'stCretDeleteItem', { btPosition: bag, i64Id: item.i64ItemID });
}

function use(player: Player, id: netData.Id, count: number): void {
  const item = bags.of(player).get(Number(id));
  const found = item && item.dwCount >= count;
  player.send('3.15', 'stCretUseItemRet', { btErrorCode: found ? 0 : 1, i64id: id, nCount: count });
  if (!found) return;
  take(player, item, count);
  changeValue(player, gold, gain * count);
}

/** The items of the role. */
export default new Feature()
  .onReady((player) => {
    player.send('3.14', 'stCretPackCellCountS', { btBagType: 1, btBagCount: cells, maxcount: 200 });
    player.send('3.3', 'stCretItems', {
      btPosition: bag,
      btOpenCount: cells,
      items: [...bags.of(player).values()],
    });
  })
  .on('2.21', 'stCretGetUseItem', (player, { i64id }) => use(player, i64id, 1))
  .on('3.26', 'stBatchUseItem', (player, { nItemID, nItemNum }) => use(player, nItemID, nItemNum));
