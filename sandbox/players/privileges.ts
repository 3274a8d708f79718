import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { vipOf } from './wealth';

const vips = rowsOf('mydb_vipconfig_tbl');

/** How much of a `PrivilegeType` the player's VIP level gives. */
export function privilegeOf(player: Player, type: number): number {
  const all = vips.get(vipOf(player))?.特权枚举?.split('|') ?? [];
  return Number(all.find((one) => one.startsWith(`${type}_`))?.split('_')[1] ?? 0);
}
