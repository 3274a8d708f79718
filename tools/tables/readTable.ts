import { readFileSync } from 'node:fs';
import { computedColumns } from './computed/columns';
import { type ComputedRow, computed, type Read } from './computed/tables';
import { recordsOf } from './recordsOf';
import { tableFiles } from './tableFiles';

export interface Table {
  name: string;
  /** The first column holds the record id. */
  columns: string[];
  rows: string[][];
}

type Part = Omit<Table, 'name'> & { file: string };

/** A table with the rows of all its files under resources/, and with rows and columns that are computed. */
export function readTable(name: string): Table {
  const read: Read = (other) => recordsOf(readTable(other));
  const table = joinTable(name, tableFiles(name), partOf(computed[name]?.(read) ?? []));
  const columns = Object.entries(computedColumns[name] ?? {});
  return columns.reduce((filled, [column, make]) => withColumn(filled, column, make(read)), table);
}

/** The table with a further column. */
export function withColumn(
  table: Table,
  column: string,
  cellOf: (row: Record<string, string>) => string | number,
): Table {
  const cells = recordsOf<Record<string, string>>(table).map((row) => String(cellOf(row)));
  const rows = table.rows.map((row, index) => [...row, cells[index]!]);
  return { ...table, columns: [...table.columns, column], rows };
}

/**
 * The first file names the columns; the others may order them differently and leave some out. All
 * rows of one id stand in the same file.
 */
export function joinTable(name: string, files: string[], added: Part[] = []): Table {
  const [first, ...others] = [...files.map(readPart), ...added];
  if (!first) throw new Error(`There is no file ${name}.tsv under resources/`);
  const owners = new Map(first.rows.map(([id]) => [id, first.file]));
  const rows = [...first.rows];
  for (const part of others) {
    const added = arrange(part, first);
    refuseDoubles(added, part.file, owners);
    rows.push(...added);
  }
  return { name, columns: first.columns, rows };
}

/** Reads a line of column names, then a line a record, cells between tabs. */
function readPart(file: string): Part {
  const text = readFileSync(file, 'utf8').replace(/\n+$/, '');
  const [header = '', ...lines] = text.split('\n');
  const columns = header.split('\t');
  const rows = lines.map((line) => line.split('\t'));
  for (const [index, row] of rows.entries()) {
    if (row.length === columns.length) continue;
    const place = `${file}:${index + 2}`;
    throw new Error(`${place}: ${row.length} cells under ${columns.length} column names`);
  }
  return { file, columns, rows };
}

function partOf(records: readonly ComputedRow[]): Part[] {
  if (records.length === 0) return [];
  const columns = Object.keys(records[0]!);
  const rows = records.map((record) => columns.map((column) => String(record[column])));
  return [{ file: 'tools/tables/computed', columns, rows }];
}

/**
 * Brings rows into the order of the first file's columns. What they leave out is "0" where that
 * stands for nothing in the first file too, or where that has no rows.
 */
function arrange({ file, columns, rows }: Part, first: Part): string[][] {
  const unknown = columns.filter((column) => !first.columns.includes(column));
  if (unknown.length > 0) throw new Error(`${file}: ${first.file} has no column "${unknown[0]}"`);
  const places = first.columns.map((column) => columns.indexOf(column));
  if (places[0]! < 0) throw new Error(`${file}: the column "${first.columns[0]}" is missing`);
  const nothing = first.columns.map((_, place) =>
    first.rows.length === 0 || first.rows.some((row) => row[place] === '0') ? '0' : '',
  );
  return rows.map((row) => places.map((place, index) => row[place] ?? nothing[index]!));
}

function refuseDoubles(rows: string[][], file: string, owners: Map<string | undefined, string>) {
  for (const [id] of rows) {
    const owner = owners.get(id) ?? file;
    if (owner !== file) throw new Error(`The record ${id} stands in ${owner} and in ${file}`);
    owners.set(id, file);
  }
}
