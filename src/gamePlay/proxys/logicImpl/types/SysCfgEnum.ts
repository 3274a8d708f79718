/** Bits of the player's system settings. */
export class SysCfgEnum {
  static readonly FREE_SHIFT = 0x800000;
}
