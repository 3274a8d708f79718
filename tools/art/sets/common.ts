import { picture } from '../Picture';
import { campViews, lakeAtDusk } from '../scenery/views';

/** Backgrounds that fill the screen. */
export function pictures() {
  return [picture('dl_di.jpg', 750, 1625, lakeAtDusk()), ...campViews()];
}
