interface Life {
  now: number;
  readonly max: number;
}

/** What the `affectType` of a skill does to the hit points of a target. */
const harm: readonly number[] = [0, 6, 9];
const help: readonly number[] = [1, 3, 4, 7, 8];

/** The hit points of all who take part in a battle that is told. */
export class StoryHpBook {
  private readonly lives = new Map<number, Life>();

  enter(unit: number, max: number): void {
    this.lives.set(unit, { now: max, max });
  }

  of(unit: number): number {
    return this.lives.get(unit)?.now ?? 0;
  }

  /** Lets a skill of that kind act; answers by how much the hit points change on paper. */
  change(unit: number, affectType: number, amount: number): number {
    const change = harm.includes(affectType) ? -amount : help.includes(affectType) ? amount : 0;
    const life = this.lives.get(unit);
    if (life) life.now = Math.min(life.max, Math.max(0, life.now + change));
    return change;
  }
}
