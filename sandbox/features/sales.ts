import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bags } from '../players/bags';
import { did } from '../players/deeds';
import { canPay, coinsOf, giveAndShow, pay, sumOf, timesOf } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of sales. */
const unknownItem = 1;
const holdsGem = 3;
const notForSale = 4;

/** Results of melting. */
const melted = 0;
const tooFew = 3;

const templates = rowsOf('mydb_item_base_tbl_utf8');

function sell(player: Player, ids: readonly netData.Id[]): void {
  const items = ids.map((id) => bags.of(player).get(Number(id)) ?? refuse(unknownItem));
  if (items.some(({ gemstoneID }) => gemstoneID)) refuse(holdsGem);
  const prices = items.map(({ dwBaseID, dwCount }) => {
    return timesOf(templates.get(dwBaseID)!.卖出价格, dwCount);
  });
  if (items.length === 0 || prices.includes('')) refuse(notForSale);
  // The client takes them out of the bag by itself.
  for (const { i64ItemID } of items) bags.of(player).delete(i64ItemID);
  did(player, 'itemsSold', items.length);
  player.result('3.105', 0, { deleteitems: [...ids] });
  giveAndShow(player, sumOf(...prices.map(coinsOf)));
}

function melt(player: Player, id: number, count: number): void {
  const row = templates.get(id);
  const price = `${id}_${count}`;
  const enough = count >= 1 && canPay(player, price);
  const thecode = row?.是否可熔炼 === '1' && enough ? melted : tooFew;
  player.send('3.31', 'stQueryResolveRet', { thecode });
  if (thecode !== melted) return;
  pay(player, price);
  giveAndShow(player, timesOf(sumOf(coinsOf(row!.熔炼获得资源), row!.熔炼获得物品), count));
}

/** What becomes of items that nobody needs any more. */
export default new Feature()
  .on('3.105', 'pbQuerySellItems', (player, { itemOnlyIds }) => sell(player, itemOnlyIds))
  .on('3.30', 'stQueryResolve', (player, { itemid, delnum }) => melt(player, itemid, delnum));
