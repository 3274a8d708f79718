/** `actiontype` of a card action in a battle record. */
export class SkillActType {
  static readonly PRE_ROUND = 1;
}
