import { ByteArray, gbk } from '#engine';
import { Framework } from '#src/vemo/framework/Framework';
import { Int64Util } from '../util/Int64Util';
import { SocketUtil } from '../util/SocketUtil';
import { BytesType } from './BytesType';

interface Field {
  read(bytes: ByteArray, length: number): unknown;
  write(bytes: ByteArray, value: unknown, length: number): void;
}

const fields: Readonly<Record<string, Field>> = {
  [BytesType.BOOL]: {
    read: (bytes) => bytes.readBoolean(),
    write: (bytes, value) => bytes.writeBoolean(Boolean(value)),
  },
  [BytesType.BYTE]: {
    read: (bytes) => bytes.readByte(),
    write: (bytes, value) => bytes.writeByte(Number(value)),
  },
  [BytesType.UNSIGNED_BYTE]: {
    read: (bytes) => bytes.readUnsignedByte(),
    write: (bytes, value) => bytes.writeByte(Number(value)),
  },
  [BytesType.SHORT]: {
    read: (bytes) => SocketUtil.readShort(bytes),
    write: (bytes, value) => SocketUtil.writeShort(Number(value), bytes),
  },
  [BytesType.INT]: {
    read: (bytes) => SocketUtil.readInt(bytes),
    write: (bytes, value) => SocketUtil.writeInt(Number(value), bytes),
  },
  [BytesType.UINT]: {
    read: (bytes) => SocketUtil.readUInt(bytes),
    write: (bytes, value) => SocketUtil.writeUInt(Number(value), bytes),
  },
  [BytesType.INT64]: {
    read: (bytes, length) => Int64Util.getInt64Key(new ByteArray(bytes.readBytes(length))),
    write: (bytes, value) => bytes.writeBytes(Int64Util.getInt64Byte(String(value))),
  },
  [BytesType.INT64_NUMBER]: {
    read: (bytes) => SocketUtil.readInt64(bytes),
    write: (bytes, value) => SocketUtil.writeInt64(Number(value), bytes),
  },
  [BytesType.CHAR]: { read: readChars, write: writeChars },
  [BytesType.BYTES]: {
    read: (bytes, length) => new ByteArray(bytes.readBytes(length)),
    write: (bytes, value) => {
      if (value instanceof ByteArray) bytes.writeBytes(value);
    },
  },
};

/** Reads and writes single fields by the names of `BytesType`; the key only labels a field. */
export class BytesUtil {
  /** No value when the field cannot be read. */
  static read(_key: string, bytes: ByteArray, type: string, length = 0): unknown {
    try {
      return fields[type]?.read(bytes, length);
    } catch {
      const { isDebug, logger } = Framework.getInstance();
      if (isDebug) logger.fatal('wrong command length!!!!!!!!!!!!!!!!');
      return undefined;
    }
  }

  static write(_key: string, bytes: ByteArray, type: string, length: number, value: unknown): void {
    fields[type]?.write(bytes, value, length);
  }

  static readVO<T>(_key: string, bytes: ByteArray, reader?: (bytes: ByteArray) => T): T | null {
    return reader ? reader(bytes) : null;
  }

  static writeVO<T>(
    _key: string,
    bytes: ByteArray,
    writer?: (value: T) => ByteArray,
    value?: T,
  ): void {
    if (writer && value) bytes.writeBytes(writer(value));
  }
}

/** The text ends at the first zero byte or fills the field. */
function readChars(bytes: ByteArray, length: number): string {
  const field = bytes.readBytes(length);
  const end = field.indexOf(0);
  return gbk.decode(end < 0 ? field : field.subarray(0, end));
}

function writeChars(bytes: ByteArray, value: unknown, length: number): void {
  const field = new Uint8Array(length);
  field.set(gbk.encode(gbk.cut(String(value), length)));
  bytes.writeBytes(field);
}
