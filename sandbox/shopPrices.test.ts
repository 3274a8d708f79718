import { expect, test } from 'vitest';
import { rowsOf } from './tables';

type Offer = readonly [item: number, count: number, gold: number];

const forGold = '1';

const numbersIn = (cell = '') => cell.split('_').map(Number);

/** Everything that shops sell for gold. */
function offers(): Offer[] {
  const shop = [...rowsOf('mydb_ShopMall_tbl').values()]
    .filter((row) => row.货币类型 === forGold && row.兑换所需道具及数量 === '0')
    .map((row) => [row.物品, row.单次购买获得物品数量, row.物品价格].map(Number));
  const drawn = [...rowsOf('mydb_shangdianpack_tbl').values()]
    .filter((row) => row.消耗资源ID === forGold)
    .flatMap((row) => row.物品!.split('|').map(numbersIn))
    .map(([item, count, , gold]) => [item, count, gold]);
  const merchants = [...rowsOf('mydb_shenmishangdian_tbl').values()]
    .filter((row) => row.货币类型 === forGold)
    .map((row) => [...numbersIn(row.物品和数量), Number(row.货币数量)]);
  return [...shop, ...drawn, ...merchants] as unknown as Offer[];
}

test('nobody earns gold by selling what he has bought', () => {
  const items = rowsOf('mydb_item_base_tbl_utf8');
  const worth = ([item, count]: Offer) => {
    const [coin, amount = 0] = numbersIn(items.get(item)?.卖出价格);
    return coin === Number(forGold) ? amount * count : 0;
  };
  expect(offers().length).toBeGreaterThan(20);
  expect(offers().filter((offer) => worth(offer) >= offer[2])).toEqual([]);
});
