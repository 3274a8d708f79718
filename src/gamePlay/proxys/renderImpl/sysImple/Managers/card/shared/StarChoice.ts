/** Something that can be put into a pool: a hero, or one of the items that stand for heroes. */
export interface StarCandidate {
  /** The unique id of the hero, or that of the item's unit. */
  id: number;
  /** The template of the item; none for a hero. */
  item?: number;
  /** A hero can be in use, or locked. */
  free: boolean;
  /** A hero that is trained better than the one that rises: only the player himself gives it. */
  better?: boolean;
}

/** Heroes and items as requests name them. */
export interface StarMaterials {
  Parm1OnlyId: number[];
  Parm2OnlyId: number[];
  Parm2Item: number[];
}

interface Pool {
  named: boolean;
  chosen: Map<number, StarCandidate>;
}

/** What the player gives for a star: everything is in one pool at most. */
export class StarChoice {
  private readonly pools = new Map<number, Pool>();

  clear(): void {
    this.pools.clear();
  }

  countOf(pool: number): number {
    return this.pools.get(pool)?.chosen.size ?? 0;
  }

  has(pool: number, id: number): boolean {
    return this.pools.get(pool)?.chosen.has(id) ?? false;
  }

  /** Those that no other pool has taken. */
  left<C extends StarCandidate>(pool: number, candidates: readonly C[]): C[] {
    const others = [...this.pools].filter(([index]) => index !== pool);
    return candidates.filter(({ id }) => !others.some(([, { chosen }]) => chosen.has(id)));
  }

  /** Puts into the pool what has been chosen for it, in the place of what was there. */
  put(pool: number, named: boolean, chosen: readonly StarCandidate[]): void {
    this.pools.set(pool, { named, chosen: new Map(chosen.map((one) => [one.id, one])) });
  }

  /** Takes out what can no longer be given, and fills a pool by name with the first that are free. */
  renew(pool: number, named: boolean, candidates: readonly StarCandidate[], count: number): void {
    const free = this.left(pool, candidates).filter((one) => one.free);
    const chosen = free.filter(({ id }) => this.has(pool, id));
    const others = named ? free.filter(({ id, better }) => !better && !this.has(pool, id)) : [];
    this.put(pool, named, [...chosen, ...others].slice(0, count));
  }

  /** In the order of the pools, whichever was filled first: the first hero can be the one to raise. */
  get materials(): StarMaterials {
    const pools = [...this.pools].sort(([a], [b]) => a - b);
    const all = pools.flatMap(([, { named, chosen }]) =>
      [...chosen.values()].sort((a, b) => a.id - b.id).map((one) => ({ ...one, named })),
    );
    const heroes = all.filter(({ item }) => item === undefined);
    return {
      Parm1OnlyId: heroes.filter(({ named }) => named).map(({ id }) => id),
      Parm2OnlyId: heroes.filter(({ named }) => !named).map(({ id }) => id),
      Parm2Item: all.map(({ item }) => item).filter((item) => item !== undefined),
    };
  }
}
