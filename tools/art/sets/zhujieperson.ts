import { cloth, shootingStar, townBuildings } from '../scenery/town';
import { activityButtons } from '../ui/home';

/** The home screen: buildings with their signs, and the buttons around the town. */
export function pictures() {
  return [...townBuildings(), ...activityButtons(), shootingStar(), cloth()];
}
