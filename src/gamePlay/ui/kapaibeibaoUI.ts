import { box, button, custom, each, image, label, list, tab, view } from '#engine';
import { emptyNote, numberPlate, pushButton, redDot, roundButton } from './frames';
import { skins } from './skins';
import { textColor } from './theme';

const path = (name: string) => `ui/kapai/${name}`;

/** All heroes, and those of one camp each: the number of the camp's sign. */
const camps = [0, 2, 1, 3, 4, 5, 6];

const light = { stroke: 3, strokeColor: textColor.outline, color: '#ffffff' } as const;

/** Shows nothing before it has loaded: what lies below it is seen. */
const picture = (x: number, y: number, width: number, height: number, baseUI = true) =>
  custom('EditorImg', { x, y, width, height, baseUI, unloadedIcon: false });

const heroCell = custom(
  'CardGrid',
  { width: 128, height: 158 },
  {
    imgPlate: image({ skin: path('hero_plate.png') }),
    ctn: picture(11, 10, 106, 106),
    icon: picture(18, 13, 92, 92, false),
    camp: picture(8, 2, 34, 43),
    level: label({ x: 54, y: 88, width: 58, align: 'right', fontSize: 22, ...light }),
    team: image({ skin: path('in_team.png'), x: 84, y: 4 }),
    star: list({
      y: 121,
      centerX: 0,
      height: 25,
      horizontal: true,
      spaceX: -4,
      cell: box({ width: 25, height: 25 }, { star: image({ width: 25, height: 25 }) }),
    }),
    tip: redDot({ x: 118, y: 10 }),
  },
);

/** The page of the player's heroes. */
export class kapaibeibaoUI extends view(
  'kapaibeibao',
  {
    tabBelong: tab(
      { x: 31, y: 10 },
      each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5', 'item6'], (index) =>
        button({
          skin: path(`camp${camps[index]}.png`),
          looks: 2,
          x: index * 91,
          width: 88,
          height: 88,
        }),
      ),
    ),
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
      cell: heroCell,
    }),
    imgNull: emptyNote({ y: 300 }),
    imgBar: image({ ...skins.strip, x: 4, y: 776, width: 690, height: 92 }),
    imgPlaces: numberPlate('labGrid', { x: 26, y: 802, width: 150 }),
    btnAddGrid: roundButton('btn_add.png', { x: 184, y: 822 }),
    btnFashion: pushButton('皮 肤', 'blue', { x: 372, y: 820 }),
    btnFormat: pushButton('布 阵', 'orange', { x: 574, y: 820 }),
  },
  { width: 698, height: 876 },
) {}
