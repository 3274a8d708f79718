/*
 * Joins the lists of four interface modules into one, in the order given here.
 */
import { battleMarks } from '../ui/battle';
import { huntButtons } from '../ui/home';
import { hunt } from '../ui/hunt';
import { speech } from '../ui/popups';

/** Battles and the adventure. */
export function pictures() {
  return [...speech(), ...battleMarks(), ...hunt(), ...huntButtons()];
}
