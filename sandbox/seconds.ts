import { clock } from './time/Clock';

/** The time that the server tells. */
export function seconds(): number {
  return Math.floor(clock.now);
}
