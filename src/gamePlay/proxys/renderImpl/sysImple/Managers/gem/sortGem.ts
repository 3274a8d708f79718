import type { Gem } from './Gem';

/** Orders gems by level and numbers them; nothing is chosen any more. */
export function sortGem(gems: Gem[], highToLow = true, overlay = true): Gem[] {
  const rank = highToLow ? -1 : 1;
  gems.sort((a, b) => rank * (a.tpl.lev - b.tpl.lev || a.tpl.id - b.tpl.id));
  for (const [at, gem] of gems.entries()) {
    Object.assign(gem, { select: false, overlay, index: at + 1 });
  }
  return gems;
}
