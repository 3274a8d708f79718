import { readInt, readInts, readReal } from './cells';
import { TplBase, type TplRow } from './TplBase';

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

/** For columns in which "0" says that there is none: an empty cell says the same. */
export function textOrNone(column: string): TplField<string> {
  return field(column, (cell) => cell || '0');
}

/** A whole number; an empty cell is 0. */
export function int(column: string): TplField<number> {
  return field(column, readInt);
}

/** For columns in which 0 is something, and another number says that there is none: so does an empty cell. */
export function intOr(column: string, none: number): TplField<number> {
  return field(column, (cell) => (cell ? readInt(cell) : none));
}

/** A decimal number; an empty cell is 0. */
export function real(column: string): TplField<number> {
  return field(column, readReal);
}

/** The text before the first underscore. */
export function head(column: string): TplField<string> {
  return field(column, (cell = '') => cell.split('_', 1)[0] ?? '');
}

export function ints(column: string, separator: string): TplField<number[]> {
  return field(column, (cell) => readInts(cell, separator));
}

export function texts(column: string, separator: string): TplField<string[]> {
  return field(column, (cell = '') => cell.split(separator));
}

/** Heroes or monsters, each with a second number: "130103_0|110403_1". */
export function team(column: string): TplField<{ type: number; value: number }[]> {
  return field(column, (cell) =>
    cell.split('|').map((pair) => {
      const [type = 0, value = 0] = readInts(pair);
      return { type, value };
    }),
  );
}

/** Base of a table's decoder: one record a row, by the field `key`; a later row of an id wins. */
export function recordsOf<F extends TplFields>(fields: F, key: keyof F = 'id') {
  return class extends TplBase {
    override getCustome(data: TplRow[]): Record<string, RecordOf<F>> {
      const records: Record<string, RecordOf<F>> = Object.create(null);
      for (const row of data) {
        const record = this.readRecord(row, fields);
        records[String(record[key])] = record;
      }
      return records;
    }
  };
}

/** The same for tables in which the first row of an id wins. */
export function firstRecordsOf<F extends TplFields>(fields: F, key: keyof F = 'id') {
  return class extends recordsOf(fields, key) {
    override getCustome(data: TplRow[]): Record<string, RecordOf<F>> {
      return super.getCustome(data.toReversed());
    }
  };
}

/** The same for tables that repeat ids: by id the records of its rows, by their field `inner`. */
export function groupsOf<F extends TplFields>(fields: F, inner: keyof F, key: keyof F = 'id') {
  return class extends TplBase {
    override getCustome(data: TplRow[]): Record<string, Record<string, RecordOf<F>>> {
      const groups: Record<string, Record<string, RecordOf<F>>> = Object.create(null);
      for (const row of data) {
        const record = this.readRecord(row, fields);
        const id = String(record[key]);
        groups[id] ??= Object.create(null) as Record<string, RecordOf<F>>;
        groups[id][String(record[inner])] = record;
      }
      return groups;
    }
  };
}

/** The same for tables that only list what belongs to each id: by id its records in their order. */
export function listsOf<F extends TplFields>(fields: F) {
  return class extends TplBase {
    override getCustome(data: TplRow[]): Record<string, RecordOf<F>[]> {
      const records = data.map((row) => this.readRecord(row, fields));
      return byId(data, records);
    }
  };
}

/** The same for things with levels: by id the list of its records, each at the index of its level. */
export function levelsOf<F extends TplFields & { level: TplField<number> }>(fields: F) {
  return class extends TplBase {
    override getCustome(data: TplRow[]): Record<string, (RecordOf<F> | undefined)[]> {
      const levels: RecordOf<F>[] = [];
      for (const row of data) {
        const record = this.readRecord(row, fields);
        levels[Number(record.level)] = record;
      }
      return byId(data, levels);
    }
  };
}

/** What the rows of one id have become; an id without rows has nothing. */
function byId<T>([first]: TplRow[], records: T[]): Record<string, T[]> {
  return Object.assign(Object.create(null), first && { [first[0]!]: records });
}
