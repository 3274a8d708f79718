import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';
import { changeVip, vipOf } from './wealth';

/** Recharges are counted in ingots. */
export const ybPerYuan = 10;

const levels = rowsOf('mydb_vipconfig_tbl');

const expOf = (level: number) => Number(levels.get(level)?.充值元宝数量 ?? Number.NaN);

/** Whoever has a VIP level from the beginning has recharged for it. */
const totals = new PlayerState((player) => ({ yb: expOf(vipOf(player)) }));
const todays = new PeriodState(daily, () => ({ yb: 0 }));

/** Run after every recharge, with its ingots; the totals count it already. */
export const rechargeListeners: ((player: Player, yb: number) => void)[] = [];

/** All that the player has ever recharged, in ingots; it is his VIP experience too. */
export const rechargedBy = (player: Player) => totals.of(player).yb;

export const rechargedToday = (player: Player) => todays.of(player).yb;

/** Counts ingots that were paid for with money, which raises the VIP level. */
export function countRecharge(player: Player, yb: number): void {
  totals.of(player).yb += yb;
  todays.of(player).yb += yb;
  let level = vipOf(player);
  while (rechargedBy(player) >= expOf(level + 1)) level++;
  if (level > vipOf(player)) changeVip(player, level);
  for (const listener of rechargeListeners) listener(player, yb);
}
