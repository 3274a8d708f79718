import { readTable } from './readTable';
import { recordsOf } from './recordsOf';

/** The records of a table, their cells by column name. */
export function readRows<Row = Record<string, string>>(name: string): Row[] {
  return recordsOf(readTable(name));
}
