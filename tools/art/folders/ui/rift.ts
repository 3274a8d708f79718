import { picture } from '../../Picture';
import { sweetValley } from '../../scenery/sweetValley';

/** The ground of the dreamland. */
export function pictures() {
  return [picture('bg_dreamland.jpg', 750, 1625, sweetValley())];
}
