import { looseEquals } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import { TplBase } from './TplBase';
import type { TplRecords } from './TplRecords';

/** Wanted values by field name; a record's field is compared loosely. */
export type TplFilter = Record<string, unknown>;

/** Answers which record of a table has an id, and which ones have given values. */
export class TplTable<R extends object = Record<string, string>> extends TplBase {
  static getTbl<N extends keyof TplRecords>(name: N): TplTable<TplRecords[N]>;
  static getTbl<R extends object = Record<string, string>>(name: string): TplTable<R>;
  static getTbl(name: string): TplTable {
    return new TplTable(name);
  }

  getTplInfo(id: string | number): R | null;
  getTplInfo(id: 0, param: TplFilter | null, getList: true): { list: R[] };
  getTplInfo(
    id: string | number,
    param: TplFilter | null = null,
    getList = false,
  ): R | null | { list: R[] } {
    return getList ? { list: this.getTplUnits(param) } : TplBase.record<R>(this._name, id);
  }

  /** The same for an id that the table need not have. */
  findTplInfo(id: string | number): R | null {
    return id in (TplBase.templates[this._name] ?? {}) ? this.getTplInfo(id) : null;
  }

  /** The records that match, whole-number ids first and rising, then the others in file order. */
  getTplUnits(param: TplFilter | null = null): R[] {
    const wanted = Object.entries(param ?? {});
    return [...this.eachTplUnit()].filter((unit) =>
      wanted.every(([key, value]) => looseEquals(unit[key as keyof R], value)),
    );
  }

  /** All records in the same order; each is decoded when its turn comes. */
  *eachTplUnit(): Generator<R, undefined> {
    const index = TplBase.templates[this._name];
    if (!index) {
      Logger.getMe().fatal(`${this._name}  template is not exist!`, 'TplTable');
      return;
    }
    const decoder = TplBase.getTpl(this._name);
    for (const id of Object.keys(index)) {
      const unit = decoder.makeTplRecord(id) as R | undefined;
      if (unit) yield unit;
    }
  }
}
