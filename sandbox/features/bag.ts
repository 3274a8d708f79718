import { bag, bags, give, take } from '../bags';
import { Feature } from '../Feature';
import { changeFragments, recipes } from '../fragments';
import type { Player } from '../Player';
import { advance } from './quests';
import { changeValue, gold } from './role';

const cells = 60;

/** Result of a request for an item that the player does not have. */
const unknownItem = 1;

const goldItem = 701001;

type Gift = readonly [item: number, count: number];

/** What is in the boxes, by their template ids; anything else brings a little gold. */
const gifts: { readonly [item: number]: readonly Gift[] | undefined } = {
  202001: [
    [goldItem, 8000],
    [201002, 5],
    [204002, 2],
    [301102, 12],
  ],
  202003: [[goldItem, 1200]],
  202004: [
    [201001, 5],
    [203002, 10],
  ],
};
const smallGift: readonly Gift[] = [[goldItem, 200]];

function giveGift(player: Player, [item, count]: Gift): void {
  if (item === goldItem) changeValue(player, gold, count);
  else if (recipes.has(item)) changeFragments(player, item, count);
  else give(player, item, count);
}

function use(player: Player, id: netData.Id, count: number): void {
  const item = bags.of(player).get(Number(id));
  const found = item && item.dwCount >= count;
  player.send('3.15', 'stCretUseItemRet', { btErrorCode: found ? 0 : 1, i64id: id, nCount: count });
  if (!found) {
    player.result('2.21', unknownItem);
    return;
  }
  take(player, item, count);
  const box = gifts[item.dwBaseID!];
  const got = (box ?? smallGift).map(([id, amount]): Gift => [id, amount * count]);
  for (const gift of got) giveGift(player, gift);
  const infos = got.map(([itemid, itemcount]) => ({ itemid, itemcount }));
  if (box) player.send('28.43', 'stGetNewItemsRet', { infos });
  advance(player);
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
