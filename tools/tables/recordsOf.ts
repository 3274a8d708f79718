/** The records of a table, their cells by column name. */
export function recordsOf<Row = Record<string, string>>(table: {
  columns: string[];
  rows: string[][];
}): Row[] {
  const { columns, rows } = table;
  return rows.map((row) => Object.fromEntries(columns.map((column, i) => [column, row[i]])) as Row);
}
