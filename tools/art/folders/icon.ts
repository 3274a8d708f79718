import { cards } from '../cards';
import { itemIcons } from '../itemIcons';
import { portraits } from '../portraits';
import { signs } from '../signs';

/** Everything that tables name: items, skills, portraits and cards of heroes, attributes. */
export function pictures() {
  return [...itemIcons(), ...portraits(), ...cards(), ...signs()];
}
