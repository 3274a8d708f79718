type Plain = { [key: string]: unknown };

/** A map of named values; `V` says what each key holds. */
export class Record<V extends object = Plain> {
  /** The given map becomes the record's own. */
  constructor(private readonly values: V = Object.create(null)) {}

  /** The map itself, not a copy. */
  get data(): V {
    return this.values;
  }

  v<K extends keyof V>(key: K): V[K] {
    return this.values[key];
  }

  /** The same as `v`, for values that are records. */
  r<K extends keyof V>(key: K): V[K] {
    return this.values[key];
  }

  sv<K extends keyof V>(key: K, value: V[K]): void {
    this.values[key] = value;
  }

  /** Stores a plain map as a record. */
  sr<K extends keyof V, T extends object>(key: K, data: T): Record<T> {
    const record = new Record(data);
    this.values[key] = record as V[K];
    return record;
  }

  /** A copy as plain maps; lists and plain maps among the values are not copied. */
  toObj(): Plain {
    const copy: Plain = {};
    for (const [key, value] of Object.entries(this.values)) {
      copy[key] = value instanceof Record ? value.toObj() : value;
    }
    return copy;
  }

  /** Makes records of all maps and lists in a plain map, at any depth. */
  static fromObj(data: object | null): Record {
    const values: Plain = Object.create(null);
    for (const [key, value] of Object.entries(data ?? {})) {
      values[key] = typeof value === 'object' ? Record.fromObj(value) : value;
    }
    return new Record(values);
  }
}
