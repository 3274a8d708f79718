/** Modes that share the hero list. */
export class HeroListType {
  static readonly HERO_EXPD = 0;
}
