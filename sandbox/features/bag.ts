import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bag, bags, type Item, mostPlaces, placesOf, takeItem } from '../players/bags';
import { did } from '../players/deeds';
import { itemContents } from '../players/itemContents';
import { rechargeListeners } from '../players/recharges';
import { giveAndShow, timesOf } from '../players/rewards';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';

/** Result of a request for an item that the player does not have, or that is of no use by itself. */
const unknownItem = 1;

function use(player: Player, id: netData.Id, count: number): void {
  const item = bags.of(player).get(Number(id)) ?? refuse(unknownItem);
  const content = itemContents[item.dwBaseID ?? 0] ?? refuse(unknownItem);
  if (item.dwCount < count || isOver(item)) refuse(unknownItem);
  player.send('3.15', 'stCretUseItemRet', { i64id: id, nCount: count });
  takeItem(player, item, count);
  did(player, 'itemsUsed', count);
  giveAndShow(player, timesOf(typeof content === 'string' ? content : content(player), count));
}

const isOver = ({ endtime }: Item) => !!endtime && Number(endtime) <= seconds();

function sendPlaces(player: Player): void {
  const btBagCount = placesOf(player);
  player.send('3.14', 'stCretPackCellCountS', { btBagType: 1, btBagCount, maxcount: mostPlaces });
}

// The VIP level may be a higher one now.
rechargeListeners.push(sendPlaces);

/** The items of the role. */
export default new Feature()
  .onReady((player) => {
    sendPlaces(player);
    player.send('3.3', 'stCretItems', {
      btPosition: bag,
      btOpenCount: placesOf(player),
      items: [...bags.of(player).values()],
    });
  }, 'items')
  .on('2.21', 'stCretGetUseItem', (player, { i64id }) => use(player, i64id, 1))
  .on('3.26', 'stBatchUseItem', (player, { nItemID, nItemNum }) => use(player, nItemID, nItemNum));
