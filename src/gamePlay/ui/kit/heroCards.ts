import {
  button,
  custom,
  each,
  image,
  label,
  list,
  type Props,
  type SceneNode,
  type Tab,
  tab,
} from '#engine';
import { starRow } from './heroParts';
import { skins } from './skins';
import { outlined } from './theme';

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

/** What the pages of heroes share: the list, and the bar below it. Above it is room for tabs. */
export const heroPage = <N extends SceneNode>(cell: N) => ({
  imgLine: image({ skin: 'ui/baseUI/divider.png', x: 11, y: 100, width: 676, height: 12 }),
  imgPine: image({ skin: path('ink_pine.png'), x: 19, y: 404 }),
  listItems: list({
    x: 17,
    y: 118,
    width: 664,
    height: 652,
    columns: 5,
    spaceX: 6,
    spaceY: 8,
    cell,
  }),
  imgBar: image({ ...skins.strip, x: 4, y: 776, width: 690, height: 92 }),
});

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
