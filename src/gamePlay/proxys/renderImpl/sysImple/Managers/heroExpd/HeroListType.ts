/** Modes that share the hero list. */
export class HeroListType {
  static readonly HERO_EXPD = 0;
  static readonly ENDLESS_PRAC = 1;
}
