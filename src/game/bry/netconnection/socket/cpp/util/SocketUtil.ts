/*
 * Converts integers between number values and a stream whose bytes run the other way: 32-bit and
 * 16-bit values go through swap32, and the 64-bit methods build on the 32-bit ones, low half
 * first.
 */
import type { ByteArray } from '#engine';

const two32 = 2 ** 32;

/** The connection's integers: least significant byte first, the reverse of `ByteArray`'s own. */
export class SocketUtil {
  static readInt(source: ByteArray): number {
    return swap32(source.readInt());
  }

  static writeInt(value: number, destination: ByteArray): void {
    destination.writeInt(swap32(value));
  }

  static readUInt(source: ByteArray): number {
    return swap32(source.readInt()) >>> 0;
  }

  static writeUInt(value: number, destination: ByteArray): void {
    destination.writeInt(swap32(value));
  }

  static readShort(source: ByteArray): number {
    // Bytes 34 12 are read as 0x3412, swapped to 0x12340000 and shifted down to 0x1234; the
    // arithmetic shift keeps the sign.
    return swap32(source.readUnsignedShort()) >> 16;
  }

  static writeShort(value: number, destination: ByteArray): void {
    destination.writeShort(swap32(value) >>> 16);
  }

  /** A signed value; exact up to 2^53. */
  static readInt64(source: ByteArray): number {
    const low = SocketUtil.readUInt(source);
    return SocketUtil.readInt(source) * two32 + low;
  }

  static writeInt64(value: number, destination: ByteArray): void {
    SocketUtil.writeUInt(value, destination);
    // Floor, not truncation, carries the sign: -1 gives a low half of 0xffffffff and a high half
    // of -1.
    SocketUtil.writeInt(Math.floor(value / two32), destination);
  }
}

function swap32(value: number): number {
  return (value << 24) | ((value & 0xff00) << 8) | ((value >> 8) & 0xff00) | ((value >> 24) & 0xff);
}
