/*
 * Lays out a page with camp tabs on top, a grid of hero cells in the middle and a bar with the
 * number of places and the buttons at the bottom. The note for an empty list lies over the grid's
 * area, so it belongs to the case without heroes.
 */
import { custom, image, list, view } from '#engine';
import { emptyNote, numberPlate, pushButton, redDot, roundButton } from './frames';
import { campTabs, heroCard } from './heroCards';
import { skins } from './skins';

/**
 * Builds the path of a picture in this page's own folder.
 */
const path = (name: string) => `ui/kapai/${name}`;

/**
 * Cell of the hero grid. Five cells of 128 with four gaps of 6 make 664, exactly the list's width,
 * so a wider cell or gap no longer fits the five columns. The shared card parts are spread first,
 * so the two marks added here would win over parts of the same name.
 */
const heroCell = custom(
  'CardGrid',
  { width: 128, height: 158 },
  {
    ...heroCard,
    team: image({ skin: path('in_team.png'), x: 84, y: 4 }),
    tip: redDot({ x: 118, y: 10 }),
  },
);

/** The page of the player's heroes. */
export class kapaibeibaoUI extends view(
  'kapaibeibao',
  {
    tabBelong: campTabs({ x: 31, y: 10 }),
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
