import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { vipOf } from './wealth';

const vips = rowsOf('mydb_vipconfig_tbl');

/** How much of a `PrivilegeType` the player's VIP level gives. */
export function privilegeOf(player: Player, type: number): number {
  return amountIn(vips.get(vipOf(player))?.特权枚举, type);
}

/** The amount of a type in a cell such as "2_1|3_4". */
export function amountIn(cell: string | undefined, type: number): number {
  const pair = cell?.split('|').find((one) => one.startsWith(`${type}_`));
  return Number(pair?.split('_')[1] ?? 0);
}
