import { button, custom, each, image, label, type Props, type Tab, tab } from '#engine';
import { outlined, starRow } from './heroParts';

// The lists of heroes by camps, with the pictures of the atlas "kapai".

const path = (name: string) => `ui/kapai/${name}`;

/** All heroes, and those of one camp each: the number of the camp's sign. */
const camps = [0, 2, 1, 3, 4, 5, 6];

/** Shows nothing before it has loaded: what lies below it is seen. */
const picture = (x: number, y: number, width: number, height: number, baseUI = true) =>
  custom('EditorImg', { x, y, width, height, baseUI, unloadedIcon: false });

/** What stands on the card of a hero, which is 128 x 158. */
export const heroCard = {
  imgPlate: image({ skin: path('hero_plate.png') }),
  ctn: picture(11, 10, 106, 106),
  icon: picture(18, 13, 92, 92, false),
  camp: picture(8, 2, 34, 43),
  level: label({ x: 54, y: 88, width: 58, align: 'right', fontSize: 22, ...outlined }),
  star: starRow(25, { y: 121, centerX: 0, spaceX: -4 }),
};

/** The tabs for all heroes and for each camp; 634 wide. */
export const campTabs = (place: Props<Tab>) =>
  tab(
    place,
    each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5', 'item6'], (index) =>
      button({
        skin: path(`camp${camps[index]}.png`),
        looks: 2,
        x: index * 91,
        width: 88,
        height: 88,
      }),
    ),
  );
