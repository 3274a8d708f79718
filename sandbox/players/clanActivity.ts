import { readValues } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { weekly } from '../time/periods';
import { type Clan, clans } from './clans';
import { ownerBonuses } from './strength';

const levels = rowsOf('mydb_guildhuoyue_tbl');

/** How active players are in clans; it stays when they leave one. */
const activities = new PlayerState(() => ({ level: 0, points: 0 }));

const weeks = new PeriodState(weekly, () => ({ points: 0 }));

export function activityOf(player: Player): { level: number; points: number } {
  return activities.of(player);
}

/** What all members have earned this week. */
export function weekOf({ members }: Clan): number {
  return [...members.keys()].reduce((sum, one) => sum + weeks.of(one).points, 0);
}

/** Full points raise the level; the goods of all levels that were reached. */
export function beActive(player: Player, points: number): string[] {
  const activity = activities.of(player);
  activity.points += points;
  weeks.of(player).points += points;
  const rewards: string[] = [];
  for (let next = levels.get(activity.level + 1); next; next = levels.get(activity.level + 1)) {
    const price = Number(next.升级所需经验);
    if (activity.points < price) break;
    activity.points -= price;
    activity.level++;
    rewards.push(next.奖励道具);
  }
  return rewards;
}

ownerBonuses.push((player) => {
  const row = levels.get(activities.of(player).level);
  return row && clans.of(player) ? [readValues(row.属性)] : [];
});
