import { readRows } from '#tools/tables/readRows';

/** The rows of a table of the resource set, such as "mydb_task_tbl", by their ids. */
export function rowsOf(table: string): Map<number, Record<string, string>> {
  return new Map(readRows(table).map((row) => [Number(Object.values(row)[0]), row]));
}
