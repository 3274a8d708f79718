import { readTable } from './readTable';

/** The records of a table, their cells by column name. */
export function readRows<Row = Record<string, string>>(name: string): Row[] {
  const { columns, rows } = readTable(name);
  return rows.map((row) => Object.fromEntries(columns.map((column, i) => [column, row[i]])) as Row);
}
