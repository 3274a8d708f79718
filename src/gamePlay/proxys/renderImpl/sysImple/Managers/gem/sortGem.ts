import type { Gem } from './shared/Gem';

/** Orders gems by level; nothing is chosen any more. */
export function sortGem(gems: Gem[], highToLow = true, overlay = true): Gem[] {
  const rank = highToLow ? -1 : 1;
  gems.sort((a, b) => rank * (a.tpl.lev - b.tpl.lev || a.tpl.id - b.tpl.id));
  for (const gem of gems) Object.assign(gem, { select: false, overlay });
  return gems;
}
