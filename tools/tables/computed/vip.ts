/*
 * Turns a row of VIP settings into text, its lines joined by "|". The outer function reads the
 * constants once and returns the function to be called for each row. Amounts of zero yield an
 * empty list, which flattening removes, so no blank lines remain.
 */
import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import type { Read } from './tables';

const towerPurchases = '36';
const hour = 3600;

/** A line with the amount in the place of "{}", or none where there is nothing to tell. */
const line = (amount: number, text: string) =>
  amount > 0 ? text.replace('{}', String(amount)) : [];

/** What a VIP level gives, a line for each thing. */
export function privilegesOf(read: Read): (row: gameTables.mydb_vipconfig_tbl) => string {
  const constants = read('mydb_quanju_tbl');
  // Matches on the first column, whatever its name, so the order of columns matters.
  const inTower = constants.find((row) => Object.values(row)[0] === towerPurchases)!;
  return (row) => {
    const amounts = new Map(
      row.特权枚举.split('|').map((pair) => pair.split('_', 2) as [string, string]),
    );
    const given = (type: number) => Number(amounts.get(String(type)) ?? 0);
    // The tower adds the level's extra to a base for everyone: 2 and 3 would show as 5.
    const forTower = Number(inTower['值(必填)|value']) + given(PrivilegeType.PRACTICE_BUYTIME);
    return [
      line(Number(row.冒险额外累计时长) / hour, '冒险收益累计时长增加{}小时'),
      line(Number(row.时长累计经验加成) / 100, '冒险挂机经验和金币提高{}%'),
      line(given(PrivilegeType.QUICK_BATTLE), '快速作战每日可多购买{}次'),
      line(Number(row.点金额外加成) / 100, '点金收益提高{}%'),
      line(Number(row.增加背包格上限), '背包增加{}格'),
      line(given(PrivilegeType.DAILY_INS), '每种日常副本每日可购买{}次'),
      line(forTower, '秘境之塔每日可购买{}次'),
      line(given(PrivilegeType.DONATE), '家族每日可捐献{}次'),
      line(given(PrivilegeType.MYTH_SHOP_PAY_T), '神秘商店每日可付费刷新{}次'),
    ]
      .flat()
      .join('|');
  };
}
