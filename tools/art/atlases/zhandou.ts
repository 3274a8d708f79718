import { battleMarks } from '../ui/battle';
import { speech } from '../ui/popups';

/** Battles. */
export function pictures() {
  return [...speech(), ...battleMarks()];
}
