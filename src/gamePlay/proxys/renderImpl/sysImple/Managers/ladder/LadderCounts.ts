import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';

type Counts = netData.pbTiantiTimeUpdate;

/** What the player has used of the day, and what is left of it. */
export class LadderCounts {
  private used: Counts | null = null;

  take(counts: Counts): void {
    this.used = counts;
  }

  /** Challenges that are left, bought ones too. */
  get fightsLeft(): number {
    const { fightbuytime = 0, fighttime = 0 } = this.used ?? {};
    return Math.max(0, constantOf(204) + fightbuytime - fighttime);
  }

  get purchasesLeft(): number {
    const { fightbuymaxtime = constantOf(205), fightbuytime = 0 } = this.used ?? {};
    return Math.max(0, fightbuymaxtime - fightbuytime);
  }

  /** Ingots for the next challenge: each costs more than the last, up to a limit. */
  get price(): number {
    const bought = this.used?.fightbuytime ?? 0;
    return Math.min(constantOf(206) + constantOf(207) * bought, constantOf(208));
  }

  get canVote(): boolean {
    const { votetime = 0, votemaxtime = constantOf(209) } = this.used ?? {};
    return votetime < votemaxtime;
  }

  /** Something waits for the player today; false before the server has told anything. */
  get waits(): boolean {
    return !!this.used && this.used.fighttime < this.used.fightmaxtime && this.fightsLeft > 0;
  }
}
