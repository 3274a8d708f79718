/*
 * Tells the client how far a player is with achievements, and ends one when its reward is asked
 * for. Progress is read from the player's deeds each time; what is stored here is only which
 * rewards were taken.
 */
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { doneOf } from './deeds';
import type { Goods } from './rewards';

type Row = gameTables.mydb_chengjiu_tbl;

export const achievements = rowsOf('mydb_chengjiu_tbl');

const taken = new PlayerState<Set<number>>(() => new Set());

export function sendAchievements(player: Player, wanted: (row: Row) => boolean = () => true): void {
  const rows = [...achievements].filter(([, row]) => wanted(row));
  const infos = rows.map(([nIndex, row]) => ({
    nIndex,
    nVal: doneOf(player, Number(row.目标类型)),
    nLog: Number(taken.of(player).has(nIndex)),
  }));
  // When `wanted` fits no row, nothing is sent.
  if (infos.length > 0) player.send('9.45', 'stSyncAchievementData', { infos });
}

/** The player has his reward for an achievement, which is for the caller to give; or is refused. */
export function endAchievement(
  player: Player,
  index: number,
  refusals: { unknown: number; takenBefore: number; unfinished: number },
): Goods {
  const row = achievements.get(index) ?? refuse(refusals.unknown);
  if (taken.of(player).has(index)) refuse(refusals.takenBefore);
  if (doneOf(player, Number(row.目标类型)) < Number(row.完成次数)) refuse(refusals.unfinished);
  // Noted before the sending, so that the message has `nLog` 1 for this row, and a second request
  // meets `takenBefore`.
  taken.of(player).add(index);
  sendAchievements(player, (one) => one === row);
  return row.奖励;
}
