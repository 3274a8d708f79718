import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import type { Read } from './tables';

const towerPurchases = '36';

const percent = (part: string) => `${Number(part) / 100}%`;

/** What a VIP level gives, a line for each thing; without those that it does not give. */
export function privilegesOf(read: Read): (row: gameTables.mydb_vipconfig_tbl) => string {
  const constants = read('mydb_quanju_tbl');
  const inTower = constants.find((row) => Object.values(row)[0] === towerPurchases)![
    '值(必填)|value'
  ];
  return (row) => {
    const amounts = new Map(
      row.特权枚举.split('|').map((pair) => pair.split('_').map(Number) as [number, number]),
    );
    const given = (type: number) => amounts.get(type) ?? 0;
    const lines: [amount: string | number, line: string][] = [
      [row.冒险额外累计时长, `冒险收益累计时长增加${Number(row.冒险额外累计时长) / 3600}小时`],
      [row.时长累计经验加成, `冒险挂机经验和金币提高${percent(row.时长累计经验加成)}`],
      [
        given(PrivilegeType.QUICK_BATTLE),
        `快速作战每日可多购买${given(PrivilegeType.QUICK_BATTLE)}次`,
      ],
      [row.点金额外加成, `点金收益提高${percent(row.点金额外加成)}`],
      [given(PrivilegeType.DAILY_INS), `每种日常副本每日可购买${given(PrivilegeType.DAILY_INS)}次`],
      [1, `秘境之塔每日可购买${Number(inTower) + given(PrivilegeType.PRACTICE_BUYTIME)}次`],
      [given(PrivilegeType.DONATE), `家族每日可捐献${given(PrivilegeType.DONATE)}次`],
      [
        given(PrivilegeType.MYTH_SHOP_PAY_T),
        `神秘商店每日可付费刷新${given(PrivilegeType.MYTH_SHOP_PAY_T)}次`,
      ],
    ];
    return lines.flatMap(([amount, line]) => (Number(amount) > 0 ? line : [])).join('|');
  };
}
