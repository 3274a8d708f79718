/** `actiontype` of a card action in a battle record. */
export class SkillActType {
  static readonly NORMAL = 0;
  static readonly PRE_ROUND = 1;
  static readonly AFTER_DEATH = 2;
}
