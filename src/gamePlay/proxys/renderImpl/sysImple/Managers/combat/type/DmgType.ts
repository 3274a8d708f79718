/** Bits of `damagemask` in a battle record, and the kinds of the numbers that fly up. */
export class DmgType {
  static readonly NORMAL = 1;
  static readonly DODGE = 2;
  static readonly CRIT = 4;
  static readonly CRIT_HEAL = 8;
  static readonly BLOCK = 16;
  /** Life drained for the attacker. */
  static readonly LEECH = 32;
  static readonly REFLECT = 64;
  static readonly DICE_GOOD = 128;
  static readonly DICE_BAD = 256;
  /** The effect of a death: it brings statuses only. */
  static readonly DIE_AFFECT = 512;
  static readonly RELIVE = 1024;
  static readonly KEEP_ALIVE = 2048;
  /** What a status does; no bit of the server. */
  static readonly BUFF = 1 << 20;

  static hasType(value: number, type: number): boolean {
    return (value & type) !== 0;
  }

  /** False for what only follows from a blow. */
  static isDirect(value: number): boolean {
    return !DmgType.hasType(value, DmgType.LEECH | DmgType.REFLECT);
  }
}
