import { expect, test } from 'vitest';
import { firstItems } from '#sandbox/players/firstItems';
import { itemContents } from '#sandbox/players/itemContents';
import { readAllTables } from './readAllTables';
import { recordsOf } from './recordsOf';

const tables = readAllTables().map(({ name, ...table }) => ({ name, rows: recordsOf(table) }));

const rowsOf = (name: string) => tables.find((table) => table.name === name)!.rows;
const cellsOf = (name: string, column: string) => rowsOf(name).map((row) => row[column]!);

const items = new Map(rowsOf('mydb_item_base_tbl_utf8').map((row) => [row.物品编号!, row]));
const coins = new Map(rowsOf('mydb_ziyuanmeiju_tbl').map((row) => [row.ID!, row.对应物品!]));

/** Columns of prices: items with their counts, or currencies by their numbers. */
const isPrice = (column: string) =>
  /消耗|花费|所需道具|激活道具|道具目标|货币类型/.test(column) && !column.endsWith('上限');

/** Columns that name one item each, without a count. */
const isGoods = (column: string) => column === '物品';

/** The items in a cell of goods, "203001_5|203002_1". */
const goodsIn = (cell: string) =>
  [...cell.matchAll(/(?:^|[|;])(\d+)_\d+(?=$|[|;])/g)].map(([, id]) => id!);

/** Equipment, heroes, fragments, runes, gems and fortunes. */
const wornKinds = ['1', '7', '19', '20', '23', '25'];

/** Experience, energy, and the points of the day and the season pass are counted, not paid. */
const counted = ['701003', '701009', '701020', '701021'];

function usedItems(): Set<string> {
  const prices = tables.flatMap(({ rows }) =>
    rows.flatMap((row) => Object.keys(row).flatMap((name) => (isPrice(name) ? row[name]! : []))),
  );
  const paid = prices.flatMap((cell) => [cell, ...goodsIn(cell)]);
  const ownUse = [...items.values()].filter(
    (row) => wornKinds.includes(row.类型!) || row.是否可熔炼 === '1' || row.激活时装 !== '0',
  );
  return new Set([
    ...paid.map((id) => coins.get(id) ?? id),
    ...ownUse.map((row) => row.物品编号!),
    ...cellsOf('mydb_quanju_tbl', '值(必填)|value'),
    ...cellsOf('mydb_OptionsBox_tbl', '宝箱ID'),
    ...cellsOf('mydb_lotterycontrol_tbl', '对应宝箱id'),
    ...cellsOf('mydb_yingxiongka_tbl', '道具id'),
    ...Object.keys(itemContents),
    ...counted,
  ]);
}

/** What a cell hands out, where some columns name currencies by their own numbers. */
function givenIn(column: string, cell: string): string[] {
  if (isPrice(column)) return [];
  if (isGoods(column)) return [cell];
  const ids = goodsIn(cell);
  return /奖励|获得资源/.test(column) ? ids.map((id) => coins.get(id) ?? id) : ids;
}

test('whatever players buy or get is good for something besides being sold', () => {
  const used = usedItems();
  const useless = new Set<string>();
  for (const { name, rows } of tables) {
    for (const [column, cell] of rows.flatMap((row) => Object.entries(row))) {
      for (const id of givenIn(column, cell)) {
        const item = items.get(id);
        if (item && !used.has(id)) useless.add(`${item.物品名称_su8}: ${name}, ${column}`);
      }
    }
  }
  expect([...useless]).toEqual([]);
});

test('whoever lacks what something costs, or what heroes wear, is told where to get it again and again', () => {
  const prices = tables.flatMap(({ rows }) =>
    rows.flatMap((row) =>
      Object.keys(row)
        .filter(isPrice)
        .map((name) => row[name]!),
    ),
  );
  const paid = new Set(prices.flatMap((cell) => [coins.get(cell) ?? '', ...goodsIn(cell)]));
  const worn = [...items.keys()].filter((id) => wornKinds.includes(items.get(id)!.类型!));
  const hidden = [...paid, ...worn].filter((id) => items.get(id)?.获取途径 === '0');
  expect(hidden.map((id) => items.get(id)!.物品名称_su8)).toEqual([]);
});

test('every item is to be had somewhere', () => {
  const given = tables.flatMap(({ rows }) =>
    rows.flatMap((row) => Object.entries(row).flatMap((entry) => givenIn(...entry))),
  );
  const known = new Set([...given, ...firstItems.map(([id]) => String(id))]);
  const missing = [...items].filter(([id, row]) => row.获取途径 === '0' && !known.has(id));
  expect(missing.map(([, row]) => row.物品名称_su8)).toEqual([]);
});
