/** Reads and writes single bits of the server's bit sets; bit 0 is the lowest. */
export class BitTools {
  /** Bits from 32 to 52 exist in numbers that are not negative. */
  static getBit(num: number, index: number): number {
    return index < 32 ? (num >> index) & 1 : Math.floor(num / 2 ** index) % 2;
  }

  /** Whether the number has any bit of the mask. */
  static isSet(num: number, mask: number): boolean {
    return (num & mask) !== 0;
  }

  /** The number with a bit from 0 to 31 set or cleared. */
  static setBit(num: number, index: number, bit: unknown): number {
    return bit ? num | (1 << index) : num & ~(1 << index);
  }

  /** How many bits are set. */
  static getOneNum(num: number): number {
    let count = 0;
    for (let rest = num >>> 0; rest > 0; rest >>>= 1) count += rest & 1;
    return count;
  }
}
