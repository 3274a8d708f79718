/*
 * Joins the pictures of ten modules into one flat list, in which every module decides on its own
 * names and sizes. A new kind of icon appears here only once its list is spread into the result.
 */
import { borders } from '../borders';
import { cards } from '../cards';
import { eventTabs } from '../eventTabs';
import { itemIcons } from '../itemIcons';
import { portraits } from '../portraits';
import { relicIcons } from '../relics';
import { signs } from '../signs';
import { tierEmblems } from '../tiers';
import { titleBadges } from '../titles';
import { battleSigns } from '../ui/battle';

/** Everything that tables name: items, skills, portraits and cards of heroes, attributes. */
export function pictures() {
  return [
    ...itemIcons(),
    ...eventTabs(),
    ...portraits(),
    ...borders(),
    ...titleBadges(),
    ...tierEmblems(),
    ...cards(),
    ...signs(),
    ...relicIcons(),
    ...battleSigns(),
  ];
}
