import { readRows } from '#tools/tables/readRows';

/** The records of a table by their first column. */
export function rowsById<Row>(name: string): Map<number, Row> {
  const rows = readRows(name);
  return new Map(rows.map((row) => [Number(Object.values(row)[0]), row as Row]));
}
