/** Kinds of monster templates. */
export class MonsterType {
  /**
   * The same number as `CretType.PET`, but the two lists part after it: 5 means drops there.
   */
  static readonly PET = 4;
  static readonly NORMAL_ACTIVE = 5;
  static readonly ASSISTANT = 6;
  static readonly STUFF = 9;
  static readonly MIR_ROLE_FOE = 20;
  static readonly MIR_ROLE_FRIEND = 21;
  static readonly BOXES_HP = 27;
}
