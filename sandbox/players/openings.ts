import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { level, wealthOf } from './wealth';

const functions = rowsOf('mydb_FunctionOpen_tbl');

/** The level that opens a feature, by its row in the table of functions. */
export function openingOf(feature: number): number {
  return Number(functions.get(feature)!['开启等级|dwOpenLevel']);
}

export function hasOpened(player: Player, feature: number): boolean {
  return wealthOf(player, level) >= openingOf(feature);
}
