/** What players do to be offered a pack. */
export class HitRwdType {
  static readonly LEVEL = 1;
  /** Floors of the tower. */
  static readonly PRACTICE = 2;
  /** Challenges of the adventure. */
  static readonly CHLG = 3;
  static readonly SUMMON = 4;
  static readonly UPSTAR = 5;
  static readonly CHLGBOOK = 6;
  static readonly HERO_EXPD = 7;
  static readonly EQUIP_COM = 8;
  static readonly RUNE = 9;
  /** Meals that heroes deliver. */
  static readonly OFFER_TASK = 10;
  /** Unique skills of heroes. */
  static readonly TALENT = 11;

  /** One past the last. */
  static readonly MAX = 12;
}
