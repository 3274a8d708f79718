/** Nodes of a tier. */
const size = 6;

/** The nodes of a tier as the window shows them. */
export interface SkillTier {
  tier: number;
  /** How many of the six are lit. */
  lit: number;
  /** The node that comes next, -1 after the last one. */
  next: number;
}

/** A full tier gives way to the next one, unless it is the last. */
export function skillTier(order: number, goesOn: boolean): SkillTier {
  const lit = order % size;
  const full = lit === 0 && order > 0;
  if (full && !goesOn) return { tier: order / size, lit: size, next: -1 };
  return { tier: Math.floor(order / size) + 1, lit, next: goesOn ? lit : -1 };
}

/** The tier at which the talents begin, when they take so many nodes. */
export function talentTier(nodes: number): number {
  return Math.ceil((nodes + 1) / size);
}
