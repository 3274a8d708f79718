import { ByteArray } from '#engine';

/** 64-bit values as texts: "_" and the decimal value of each byte, in the order of the stream. */
export class Int64Util {
  static getInt64Key(bytes: ByteArray): string {
    return Array.from(bytes.toUint8Array(), (byte) => `_${byte}`).join('');
  }

  static getInt64Byte(key: string): ByteArray {
    return new ByteArray(Uint8Array.from(key.split('_').slice(1), Number));
  }
}
