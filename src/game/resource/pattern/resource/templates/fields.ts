import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { readInt, readReal } from './cells';

/** One field of a table's records: the column that it stands in and the reading of its cells. */
export interface TplField<T = unknown> {
  readonly column: string;
  /** The cell is missing (undefined) when the table lacks the column. */
  readonly read: (cell: string) => T;
}

export type TplFields = Readonly<Record<string, TplField>>;

/** The record that a list of fields describes. */
export type RecordOf<F extends TplFields> = {
  -readonly [K in keyof F]: F[K] extends TplField<infer T> ? T : never;
};

export function field<T>(column: string, read: (cell: string) => T): TplField<T> {
  return { column, read };
}

export function text(column: string): TplField<string> {
  return field(column, (cell) => cell);
}

export function int(column: string): TplField<number> {
  return field(column, readInt);
}

export function real(column: string): TplField<number> {
  return field(column, readReal);
}

/** The text before the first underscore. */
export function head(column: string): TplField<string> {
  return field(column, (cell = '') => cell.split('_', 1)[0] ?? '');
}

export function ints(column: string, separator: string): TplField<number[]> {
  return field(column, (cell) => StrTools.splitAsInt(cell, separator));
}

export function texts(column: string, separator: string): TplField<string[]> {
  return field(column, (cell = '') => cell.split(separator));
}
