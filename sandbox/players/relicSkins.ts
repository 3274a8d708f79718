import { readValues, sumOf, type Values } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

export type RelicSkin = netData.stGodWeaponFeature;
type Row = gameTables.mydb_shenqipifu_tbl;

export const skinRows = rowsOf('mydb_shenqipifu_tbl');

/** The looks of relics that the player has, or has done tasks for. */
export const relicSkins = new PlayerState<Map<number, RelicSkin>>(() => new Map());

export const tasksOf = (row: Row) => row.激活任务.split('|').map(Number);

export const wakesByItem = (row: Row) => row.任务类型 !== '0';

export function hasSkin(player: Player, id: number): boolean {
  const row = skinRows.get(id);
  const skin = relicSkins.of(player).get(id);
  if (!row || !skin) return false;
  if (row.激活时间 !== '0' && skin.dwTimesec <= seconds()) return false;
  return wakesByItem(row) || skin.nTask === 2 ** tasksOf(row).length - 1;
}

/** What all skins of the player add to every relic. */
export function skinValues(player: Player): Values {
  const owned = [...skinRows].filter(([id]) => hasSkin(player, id));
  return sumOf(owned.map(([, row]) => readValues(row.附加属性)));
}

/** The skin that a relic wears, 0 for none. */
export function wornSkin(player: Player, relic: number): number {
  const worn = [...relicSkins.of(player).values()].find(({ dwGwId }) => dwGwId === relic);
  return worn && hasSkin(player, worn.nId) ? worn.nId : 0;
}
