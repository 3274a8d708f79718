import type { Sandbox } from '../Sandbox';
import { everybody } from './people';
import { level, wealthOf } from './wealth';

const best = 10;

/** The level of the world is that of its ten strongest. */
export function worldLevel(server: Sandbox): number {
  const levels = everybody(server).map((one) => wealthOf(one, level));
  const highest = levels.sort((a, b) => b - a).slice(0, best);
  return Math.round(highest.reduce((sum, one) => sum + one, 0) / highest.length);
}
