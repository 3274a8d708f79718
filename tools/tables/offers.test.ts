import { expect, test } from 'vitest';
import { readRows } from './readRows';

type Row = Record<string, string>;

/** Goods of a cell such as "701002_100|204003_1", added up over several cells. */
function sumOf(cells: readonly string[]): Map<string, number> {
  const sums = new Map<string, number>();
  for (const entry of cells.flatMap((cell) => cell.split('|'))) {
    const [id = '', count = 0] = entry.split('_');
    sums.set(id, (sums.get(id) ?? 0) + Number(count));
  }
  return sums;
}

test('a season pass gives as much as its window lists', () => {
  const rows = readRows('mydb_ZhanLing_tbl');
  const wrong = rows.filter((row) => {
    const steps = rows.filter((one) => one.轮数 === row.轮数 && one.战令类型 === row.战令类型);
    const given = sumOf(steps.map((one) => one.付费奖励));
    return [...sumOf([row.前端展示奖励])].some(([id, count]) => given.get(id) !== count);
  });
  expect(wrong.map((row) => row.排序)).toEqual([]);
});

test('a month card gives on its days what it promises altogether', () => {
  const wrong = readRows('mydb_yueka_tbl').filter((row) => {
    const daily = sumOf([row.实际领取元宝数量]);
    const days = Number(row.持续天数);
    return (
      row.展示元宝数量 !== row.实际领取元宝数量 ||
      [...sumOf([row.总计可领取数量])].some(([id, sum]) => sum !== days * daily.get(id)!)
    );
  });
  expect(wrong.map((row) => row.索引)).toEqual([]);
});

test.each([
  ['mydb_ChengZhangLiBao_tbl', '价格显示', '充值档位id'],
  ['mydb_meirijingxuan_tbl', '现价', '充值档位'],
  ['mydb_qiyulibao_tbl', '礼包价格', '充值表id'],
  ['mydb_shizhuangShop_tbl', '价格', '充值档位'],
  ['mydb_shizhuangShop_tbl', '折扣价', '折扣档位id'],
  ['mydb_xiangoushop_tbl', '价格', '充值档位'],
])('what %s shows as its %s is what the player pays', (table, price, goods) => {
  const charged = new Map(
    readRows('mydb_recharge_tbl').map((row) => [row['编号|id'], row['需要金额|needMoney']]),
  );
  const sold = readRows(table).filter((row) => Number(row[goods]) > 0);
  expect(sold.length).toBeGreaterThan(0);
  const wrong = sold.filter(
    (row) => Number.parseFloat(row[price]!) !== Number(charged.get(row[goods]!)),
  );
  expect(wrong.map((row: Row) => Object.values(row)[0])).toEqual([]);
});
