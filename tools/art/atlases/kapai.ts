import { heroPages } from '../ui/heroes';
import { lineUps } from '../ui/lineUps';

/** The pages of heroes, and their line-ups. */
export function pictures() {
  return [...heroPages(), ...lineUps()];
}
