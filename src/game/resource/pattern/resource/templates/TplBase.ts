import type { ByteArray, XmlNode } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { RecordOf, TplFields } from './fields';
import { TplType } from './TplType';

/** The texts of one record, the id first, in column order. */
export type TplRow = string[];

/** Where the records of each id begin in the table's bytes; null once they have been decoded. */
export type TplIndex = Record<string, number | number[] | null>;

export type TplDecoder = new (name: string) => TplBase;

/**
 * What all tables hold in common, and the base of every table's decoder. Records are decoded when
 * they are first asked for, and kept.
 */
export class TplBase {
  /** By table name the index of its records; by any other name an XML document. */
  static readonly templates: Record<string, TplIndex | XmlNode> = Object.create(null);

  /** Column names by table name. */
  static readonly sessions: Record<string, string[]> = Object.create(null);

  /** Bytes of the file that holds the table; all tables of a file share them. */
  static readonly rawData: Record<string, ByteArray> = Object.create(null);

  private static readonly _decodedRcd: Record<string, Record<string, object | undefined>> =
    Object.create(null);

  private static readonly _indecies: Record<string, Record<string, number>> = Object.create(null);

  private static readonly _tpls: Record<string, TplDecoder> = Object.create(null);

  /**
   * Each file brings its own shared texts. These are the names under which the texts of earlier files
   * are kept, by the bytes of the file.
   */
  private static readonly _olderTexts = new Map<ByteArray, string>();

  private static readonly _sharedFn: Record<string, (this: SharedFields) => string> =
    Object.create(null);

  constructor(protected readonly _name: string) {}

  static registerTpl(name: string, tClass: TplDecoder): void {
    if (TplBase._tpls[name]) throw new Error(`模板表注册重复， 名称：${name}`);
    TplBase._tpls[name] = tClass;
  }

  /** Takes a table in; what was read or decoded of an earlier one of the name is forgotten. */
  static storeTable(name: string, columns: string[], index: TplIndex, bytes: ByteArray): void {
    if (name === TplType.SHARED_STR) TplBase.keepTexts();
    TplBase.sessions[name] = columns;
    TplBase.rawData[name] = bytes;
    TplBase.templates[name] = index;
    delete TplBase._decodedRcd[name];
    delete TplBase._indecies[name];
  }

  /** A new decoder of the table. */
  static getTpl(name: string): TplBase {
    return new (TplBase._tpls[name] ?? TplBase)(name);
  }

  /** A reader for fields of which a record keeps only the number of their shared text. */
  static getSharedFn(k: string): (this: SharedFields) => string {
    TplBase._sharedFn[k] ??= function () {
      return TplBase.sharedText(this._sharedID[k]!);
    };
    return TplBase._sharedFn[k];
  }

  /** A text of the file with these bytes, else of the last file. Throws when there is none. */
  static sharedText(index: number, bytes?: ByteArray): string {
    const name = (bytes && TplBase._olderTexts.get(bytes)) ?? TplType.SHARED_STR;
    const record = TplBase.record<{ str: string }>(name, index);
    if (!record) throw new Error(`No shared text ${index}`);
    return record.str;
  }

  /** The text of the cell at the position. */
  static readCell(bytes: ByteArray): string {
    if (!bytes.readBoolean()) return bytes.readUTF();
    const index = bytes.readInt();
    // Looking the text up may read elsewhere in the same bytes.
    const next = bytes.position;
    const text = TplBase.sharedText(index, bytes);
    bytes.position = next;
    return text;
  }

  /** Makes room for the shared texts of another file. */
  private static keepTexts(): void {
    const bytes = TplBase.rawData[TplType.SHARED_STR];
    if (!bytes) return;
    const name = `${TplType.SHARED_STR}${TplBase._olderTexts.size}`;
    TplBase._olderTexts.set(bytes, name);
    const { templates, sessions, rawData, _decodedRcd, _indecies } = TplBase;
    for (const store of [templates, sessions, rawData, _decodedRcd, _indecies]) {
      const entries: Record<string, unknown> = store;
      entries[name] = entries[TplType.SHARED_STR];
    }
  }

  /** The one record of an id, shared by all that ask for it. */
  protected static record<R extends object>(name: string, id: string | number): R | null {
    if (!TplBase.templates[name]) {
      Logger.getMe().fatal(`error, ${name} template is not exist`, 'TplTable');
      return null;
    }
    const record = TplBase.getTpl(name).makeTplRecord(String(id));
    if (!record) Logger.getMe().info(`${name} unit is not exist, id:${id}`, 'TplTable');
    return (record as R | undefined) ?? null;
  }

  get session(): string[] {
    return TplBase.sessions[this._name] ?? [];
  }

  /** The number of a column, -1 when the table lacks it. */
  getSessionIndex(sKey: string): number {
    TplBase._indecies[this._name] ??= Object.create(null) as Record<string, number>;
    const indices = TplBase._indecies[this._name]!;
    indices[sKey] ??= this.findColumn(sKey);
    return indices[sKey];
  }

  private findColumn(name: string): number {
    const index = this.session.indexOf(name);
    if (index < 0) Logger.getMe().error(`配置表缺列 ${this._name} --->${name}`, this._name);
    return index;
  }

  /** Makes the records of one id, by their id, out of its rows. */
  getCustome(data: TplRow[]): Record<string, object> {
    const records: Record<string, object> = Object.create(null);
    for (const row of data) {
      const record: Record<string, string | undefined> = {};
      for (const key of this.session) record[key] = row[this.getSessionIndex(key)];
      records[row[0]!] = record;
    }
    return records;
  }

  /** The rows of an id that has not been decoded yet. */
  getParsedRcd(id: string): TplRow[] {
    const index = TplBase.templates[this._name] as TplIndex | undefined;
    const places = index?.[id];
    if (!index || places === undefined || places === null) {
      Logger.getMe().fatal(`${this._name} template unit is not exist! id:${id}`, 'TplBase');
      return [];
    }
    const rows = [places].flat().map((place) => this.readRow(id, place));
    index[id] = null;
    return rows;
  }

  makeTplRecord(id: string): object | undefined {
    TplBase._decodedRcd[this._name] ??= Object.create(null) as Record<string, object | undefined>;
    const records = TplBase._decodedRcd[this._name]!;
    records[id] ??= this.getCustome(this.getParsedRcd(id))[id];
    return records[id];
  }

  /** The record of one row; a row of the wrong length is reported. */
  protected readRecord<F extends TplFields>(row: TplRow, fields: F): RecordOf<F> {
    if (row.length !== this.session.length) {
      Logger.getMe().error(`配置表有空缺 ${this._name} --->${row.join(',')}`, this._name);
    }
    const record: Record<string, unknown> = {};
    for (const [name, { column, read }] of Object.entries(fields)) {
      record[name] = read(row[this.getSessionIndex(column)]!);
    }
    return record as RecordOf<F>;
  }

  private readRow(id: string, place: number): TplRow {
    const bytes = TplBase.rawData[this._name]!;
    const row = [id];
    bytes.position = place;
    while (row.length < this.session.length) row.push(TplBase.readCell(bytes));
    return row;
  }
}

interface SharedFields {
  _sharedID: Record<string, number>;
}
