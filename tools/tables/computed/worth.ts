import { earningsAt } from './pace';
import type { Read } from './tables';

/** So much of an item for so much of another one, where currencies are items too. */
interface Offer {
  item: string;
  count: number;
  cost: string;
  price: number;
}

const ingots = '701002';

/** Nobody sells gold itself: a bag of money has what eight hours of the adventure bring, here those of beginners. */
const moneyBag = { item: '701001', count: 480 * earningsAt(20).gold, cost: '202008', price: 1 };

type Coins = ReadonlyMap<string, string>;

function offer(coins: Coins, goods: string, cost: string, price: string | number): Offer {
  const [item = '', count] = goods.split('_');
  return { item, count: Number(count), cost: coins.get(cost) ?? cost, price: Number(price) };
}

/** What the shops sell, at its usual price. */
function offersIn(read: Read, coins: Coins): Offer[] {
  const shop = read('mydb_ShopMall_tbl').map((row) => {
    const [cost = '', price = ''] =
      row.兑换所需道具及数量 === '0'
        ? [row.货币类型, row.物品价格]
        : row.兑换所需道具及数量.split('_');
    return offer(coins, `${row.物品}_${row.单次购买获得物品数量}`, cost, price);
  });
  const merchants = read('mydb_shenmishangdian_tbl').map((row) => {
    // "8折" is eight tenths of the usual price.
    const part = row.商品折扣 === '0' ? 1 : Number.parseFloat(row.商品折扣) / 10;
    return offer(coins, row.物品和数量, row.货币类型, Number(row.货币数量) / part);
  });
  const drawn = read('mydb_shangdianpack_tbl').flatMap((row) =>
    row.物品.split('|').map((cell) => offer(coins, cell, row.消耗资源ID, cell.split('_')[3]!)),
  );
  return [moneyBag, ...shop, ...merchants, ...drawn];
}

/** What players get back for items. */
function returnsIn(read: Read, coins: Coins): Offer[] {
  return read('mydb_item_base_tbl_utf8').flatMap((row) => {
    const cells = [row.熔炼获得资源, row.卖出价格].filter((cell) => cell.includes('_'));
    return cells.map((cell) => {
      const [coin = '', amount] = cell.split('_');
      return offer(coins, `${coins.get(coin)}_${amount}`, row.物品编号, 1);
    });
  });
}

/** Whatever can be bought for something of known worth is worth no more than that. */
function lowerPrices(offers: readonly Offer[], worths: Map<string, number>): void {
  let changed = false;
  for (const { item, count, cost, price } of offers) {
    const paid = ((worths.get(cost) ?? Number.POSITIVE_INFINITY) * price) / count;
    if (paid >= (worths.get(item) ?? Number.POSITIVE_INFINITY)) continue;
    worths.set(item, paid);
    changed = true;
  }
  if (changed) lowerPrices(offers, worths);
}

/** Points and materials that nobody sells are worth the best that becomes of them. */
function valuePoints(uses: readonly Offer[], worths: Map<string, number>): void {
  const points = new Map<string, number>();
  for (const { item, count, cost, price } of uses) {
    if (worths.has(cost) || !worths.has(item)) continue;
    const got = (worths.get(item)! * count) / price;
    points.set(cost, Math.max(points.get(cost) ?? 0, got));
  }
  for (const [cost, worth] of points) worths.set(cost, worth);
}

/** What goods are worth in ingots, at the lowest of the usual prices in the shops. */
export function worthIn(read: Read): (goods: string) => number {
  const coins = new Map(read('mydb_ziyuanmeiju_tbl').map((row) => [row.ID, row.对应物品]));
  const offers = offersIn(read, coins);
  const worths = new Map([[ingots, 1]]);
  // What nothing can be bought for is worth what players get back for it.
  for (const uses of [offers, returnsIn(read, coins)]) {
    for (let known = 0; known < worths.size; ) {
      known = worths.size;
      lowerPrices(offers, worths);
      valuePoints(uses, worths);
    }
  }
  return (goods) =>
    goods.split('|').reduce((sum, one) => {
      const [item = '', count] = one.split('_');
      return sum + (worths.get(item) ?? 0) * Number(count);
    }, 0);
}
