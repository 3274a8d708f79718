/** How an area map skill is shown. */
export class SkillExplodeType {
  /** One effect at the cast's end position. */
  static readonly GRANADE = 1;
}
