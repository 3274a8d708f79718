import type { CombatRecord } from '../record/CombatRecord';
import { heroDeeds } from '../result/heroDeeds';

/** What the own heroes have dealt in a battle. */
export function damageIn(record: CombatRecord): number {
  const own = heroDeeds(record).filter(({ left }) => left);
  return own.reduce((sum, { dmg }) => sum + dmg, 0);
}
