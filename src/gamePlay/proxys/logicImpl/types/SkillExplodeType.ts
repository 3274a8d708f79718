/** How an area map skill is shown. */
export class SkillExplodeType {
  /** One effect for every target hit. */
  static readonly NO_EXPLODE = 0;

  /** One effect for every target hit. */
  static readonly MULTI_MISILES = 2;

  /** One effect at the cast's end position. */
  static readonly GRANADE = 1;
}
