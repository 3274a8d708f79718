import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';
import { amountIn } from './privileges';

/** The end of what lasts for ever. */
export const never = -1;

const rows = rowsOf('mydb_tequanshangcheng_tbl');

/** The seconds in which privileges end, by their packs. */
const ends = new PlayerState(() => new Map<number, number>());

/** The packs whose privileges the player has now, each with its end. */
export function activePacks(player: Player): [pack: number, end: number][] {
  return [...ends.of(player)].filter(([, end]) => end === never || end > seconds());
}

/** Opens the privileges of a pack from now on: for its days, and what is left of this one. */
export function activate(player: Player, pack: number): void {
  const days = Number(rows.get(pack)!.存续时间);
  ends.of(player).set(pack, days ? daily.beginOf(daily.number + days + 1) : never);
}

/** How much of an `SPType` the player has bought in the privilege mall. */
export function mallPrivilegeOf(player: Player, type: number): number {
  const amounts = activePacks(player).map(([pack]) => amountIn(rows.get(pack)!.激活特权, type));
  return amounts.reduce((sum, amount) => sum + amount, 0);
}
