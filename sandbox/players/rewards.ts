import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { addItems, countOf, takeItems } from './bags';
import { changeFragments, fragments, recipes } from './fragments';
import { changeValue, currencies, wealthOf } from './wealth';

/** Items, currencies, experience and fragments with their counts: "201001_2|701001_500". */
export type Goods = string;

const notEnough = 1;

/** The goods as messages list them. */
export function goodsOf(goods: Goods): netData.stBaseItemInfo[] {
  const pairs = goods.split('|').filter((pair) => pair.includes('_'));
  return pairs.map((pair) => {
    const [itemid = 0, itemcount = 0] = pair.split('_').map(Number);
    return { itemid, itemcount };
  });
}

/** Several times the same goods. */
export function timesOf(goods: Goods, times: number): Goods {
  const all = goodsOf(goods).map(({ itemid, itemcount }) => `${itemid}_${itemcount * times}`);
  return all.join('|');
}

/** Hands out the goods; the client hears of every change. */
export function give(player: Player, goods: Goods): void {
  for (const { itemid, itemcount } of goodsOf(goods)) change(player, itemid, itemcount);
}

/** Hands out the goods, which the client then shows in the window of things got. */
export function giveAndShow(player: Player, goods: Goods): void {
  give(player, goods);
  player.send('28.43', 'stGetNewItemsRet', { infos: goodsOf(goods) });
}

/** Takes the price, or refuses the request with the given result and takes nothing. */
export function pay(player: Player, price: Goods, refusal = notEnough): void {
  const costs = goodsOf(price);
  if (costs.some(({ itemid, itemcount }) => ownedOf(player, itemid) < itemcount)) refuse(refusal);
  for (const { itemid, itemcount } of costs) change(player, itemid, -itemcount);
}

function change(player: Player, item: number, by: number): void {
  const currency = currencies.get(item);
  if (currency !== undefined) changeValue(player, currency, by);
  else if (recipes.has(item)) changeFragments(player, item, by);
  else if (by > 0) addItems(player, item, by);
  else takeItems(player, item, -by);
}

function ownedOf(player: Player, item: number): number {
  const currency = currencies.get(item);
  if (currency !== undefined) return wealthOf(player, currency);
  return recipes.has(item) ? (fragments.of(player).get(item) ?? 0) : countOf(player, item);
}
