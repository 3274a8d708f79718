import { cloth, farGrounds, shootingStar, townBuildings } from '../scenery/town';
import { materials } from '../theme';
import { closeButton } from '../ui/buttons';
import { activityButtons, lockPlate } from '../ui/home';

/** The home screen: buildings with their signs, and the buttons around the town. */
export function pictures() {
  return [
    ...townBuildings(),
    lockPlate(),
    ...activityButtons(),
    closeButton('btnExpend.png', 66, materials.jade),
    shootingStar(),
    cloth(),
    ...farGrounds(),
  ];
}
