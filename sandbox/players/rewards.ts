import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { addItems, countOf, takeItems } from './bags';
import { goodsKinds } from './goodsKinds';
import { changeValue, currencies, wealthOf } from './wealth';

/** Items, currencies, experience and fragments with their counts: "201001_2|701001_500". */
export type Goods = string;

const notEnough = 1;

const coinItems = rowsOf('mydb_ziyuanmeiju_tbl');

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

/** Several goods in one: everything stands in it once. */
export function sumOf(...all: Goods[]): Goods {
  const counts = new Map<number, number>();
  for (const { itemid, itemcount } of all.flatMap(goodsOf)) {
    counts.set(itemid, (counts.get(itemid) ?? 0) + itemcount);
  }
  return [...counts].map(([id, count]) => `${id}_${count}`).join('|');
}

export function inGold(count: number): Goods {
  return `701001_${count}`;
}

export function inIngots(count: number): Goods {
  return `701002_${count}`;
}

/** The same price in goods, where a table names the currencies by their own numbers. */
export function coinsOf(price: string): Goods {
  const coins = goodsOf(price).map(({ itemid, itemcount }) => {
    return `${coinItems.get(itemid)?.对应物品}_${itemcount}`;
  });
  return coins.join('|');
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

export function canPay(player: Player, price: Goods): boolean {
  return goodsOf(price).every(({ itemid, itemcount }) => ownedOf(player, itemid) >= itemcount);
}

/** Takes the price, or refuses the request with the given result and takes nothing. */
export function pay(player: Player, price: Goods, refusal = notEnough): void {
  if (!canPay(player, price)) refuse(refusal);
  for (const { itemid, itemcount } of goodsOf(price)) change(player, itemid, -itemcount);
}

function change(player: Player, item: number, by: number): void {
  const currency = currencies.get(item);
  const kind = kindOf(item);
  if (kind) kind.change(player, item, by);
  else if (currency !== undefined) changeValue(player, currency, by);
  else if (by > 0) addItems(player, item, by);
  else takeItems(player, item, -by);
}

function ownedOf(player: Player, item: number): number {
  const kind = kindOf(item);
  if (kind) return kind.countOf(player, item);
  const currency = currencies.get(item);
  return currency === undefined ? countOf(player, item) : wealthOf(player, currency);
}

function kindOf(item: number) {
  return goodsKinds.find((kind) => kind.includes(item));
}
