import { lettering } from '../lettering';
import { picture } from '../Picture';
import { box, bronzeRim, materials } from '../theme';

/** What the page shows of the game outside it: in tabs and on home screens. */
export function pictures() {
  const plate = box(16, 16, 480, 480, 96, `fill="${materials.cinnabar}"`);
  const rim = bronzeRim(16, 16, 480, 480, 96, 16);
  return [picture('logo.png', 512, 512, plate + rim + lettering('帆', 256, 372, { size: 340 }))];
}
