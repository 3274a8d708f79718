import { readTable } from './readTable';
import { recordsOf } from './recordsOf';

/** The records of a table, their cells by column name. */
export function readRows<N extends keyof gameTables.Tables>(name: N): gameTables.Tables[N][];
export function readRows<Row = Record<string, string>>(name: string): Row[];
export function readRows(name: string): Record<string, string>[] {
  return recordsOf(readTable(name));
}
