/** `effecttype` of one effect on a target in a battle record. */
export class ResolveEffType {
  static readonly NORMAL = 0;

  /** Another unit takes the hit for the target. */
  static readonly SHARE_PAIN = 1;

  /** Damage returned to the attacker. */
  static readonly REFLECT_DMG = 2;

  /** Only carries status changes. */
  static readonly BUFF_ONLY = 3;

  /** Life drained. */
  static readonly LEECH = 4;
}
