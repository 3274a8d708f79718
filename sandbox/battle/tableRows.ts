import { readRows } from '#tools/art/readRows';

/** The records of a table by their first column. */
export function rowsById<Row>(name: string): Map<number, Row> {
  const rows = readRows<Record<string, string>>(`resources/tables/${name}.tsv`);
  return new Map(rows.map((row) => [Number(Object.values(row)[0]), row as Row]));
}
