/** Kinds of fields that `BytesUtil` reads and writes. */
export class BytesType {
  static readonly BOOL = 'bool';
  static readonly BYTE = 'byte';
  static readonly UNSIGNED_BYTE = 'unsignedByte';
  static readonly SHORT = 'short';
  static readonly INT = 'int';
  static readonly UINT = 'uint';

  /** Eight bytes as an Int64 key. */
  static readonly INT64 = 'int64';
  static readonly INT64_NUMBER = 'int64_number';

  /** GBK text in a field of fixed length. */
  static readonly CHAR = 'char';
  static readonly BYTES = 'bytes';
}
