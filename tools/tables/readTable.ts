import { readFileSync } from 'node:fs';
import { basename } from 'node:path';

export interface Table {
  name: string;
  /** The first column holds the record id. */
  columns: string[];
  rows: string[][];
}

/** Reads a table's source: a line of column names, then a line a record, cells between tabs. */
export function readTable(file: string): Table {
  const [header = '', ...lines] = readFileSync(file, 'utf8').trimEnd().split('\n');
  const columns = header.split('\t');
  const rows = lines.map((line) => line.split('\t'));
  for (const [index, row] of rows.entries()) {
    if (row.length === columns.length) continue;
    const place = `${file}:${index + 2}`;
    throw new Error(`${place}: ${row.length} cells under ${columns.length} column names`);
  }
  return { name: basename(file, '.tsv'), columns, rows };
}
