import { expect, test } from 'vitest';
import { rowsOf } from '../tables';

/** Something that is sold for a currency. */
interface Offer {
  item: number;
  count: number;
  coin: number;
  price: number;
}

const gold = 1;

const numbersIn = (cell = '') => cell.split('_').map(Number);

const shop = [...rowsOf('mydb_ShopMall_tbl').values()]
  .filter((row) => row.兑换所需道具及数量 === '0')
  .map((row): Offer => {
    const { 物品: item, 单次购买获得物品数量: count, 货币类型: coin, 物品价格: price } = row;
    return { item: Number(item), count: Number(count), coin: Number(coin), price: Number(price) };
  });

const drawn = [...rowsOf('mydb_shangdianpack_tbl').values()]
  .filter((row) => row.消耗道具ID === '0')
  .flatMap((row) =>
    row.物品.split('|').map((cell): Offer => {
      const [item = 0, count = 0, , price = 0] = numbersIn(cell);
      return { item, count, coin: Number(row.消耗资源ID), price };
    }),
  );

const merchants = [...rowsOf('mydb_shenmishangdian_tbl').values()].map((row) => {
  const [item = 0, count = 0] = numbersIn(row.物品和数量);
  const offer = { item, count, coin: Number(row.货币类型), price: Number(row.货币数量) };
  // "8折" is eight tenths of the price.
  return { ...offer, part: row.商品折扣 === '0' ? 1 : Number.parseFloat(row.商品折扣) / 10 };
});

test('nobody earns gold by selling what he has bought', () => {
  const items = rowsOf('mydb_item_base_tbl_utf8');
  const worth = ({ item, count }: Offer) => {
    const [coin, amount = 0] = numbersIn(items.get(item)?.卖出价格);
    return coin === gold ? amount * count : 0;
  };
  const forGold = [...shop, ...drawn, ...merchants].filter(({ coin }) => coin === gold);
  expect(forGold.length).toBeGreaterThan(20);
  expect(forGold.filter((offer) => worth(offer) >= offer.price)).toEqual([]);
});

test('merchants are as cheap as their marks say, and never dearer than the shop', () => {
  const tooDear = merchants.filter(({ item, count, coin, price, part }) => {
    const same = shop.filter((one) => one.item === item && one.coin === coin);
    const usual = Math.min(...same.map((one) => one.price / one.count));
    return price > Math.ceil(usual * count * part);
  });
  expect(tooDear).toEqual([]);
});
