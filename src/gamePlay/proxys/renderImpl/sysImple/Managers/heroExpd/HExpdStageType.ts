/** Kinds of the stages of the expedition. */
export class HExpdStageType {
  /** Another stage of the level was chosen. */
  static readonly ABANDONED = -1;
  static readonly START = 0;
  static readonly MOB = 1;
  static readonly ELITE = 2;
  static readonly SHOP = 3;
  static readonly FUNTAIN = 4;
  static readonly REVIVE = 5;
  static readonly TAVERN = 6;
  static readonly BOSS = 7;
  static readonly TREASURE = 8;
  static readonly PORTAL = 9;

  static isFight(kind: number): boolean {
    return (
      kind === HExpdStageType.MOB || kind === HExpdStageType.ELITE || kind === HExpdStageType.BOSS
    );
  }

  /** Levels stand over one another by their middles; a way leads to what is at most half a place aside. */
  static liesNext(pos: number, count: number, nextPos: number, nextCount: number): boolean {
    const aside = nextPos - (nextCount - 1) / 2 - (pos - (count - 1) / 2);
    return Math.abs(aside) <= 0.5;
  }
}
