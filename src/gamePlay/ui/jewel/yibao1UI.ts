/*
 * Lays out a page with a grid of jewels above and a recipe below. The recipe shows the result cell
 * on top and three cost icons under it, with the button beneath. The hint that asks for a choice
 * lies in the recipe area, where it shares space with those cells, so hint and recipe are meant to
 * take turns.
 */
import { box, custom, image, label, list, view } from '#engine';
import { costIcon } from '../kit/cells';
import { emptyHint, pushButton, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize } from '../kit/theme';

/**
 * Page width that the centred parts are reckoned from: a cell 106 wide goes to (698 - 106) / 2 =
 * 296 and the button to 349. The outer cost icons have fixed places at 130 and 462, each 166 from
 * that 296, so a new width needs new numbers there too.
 */
const width = 698;

/** The page that makes jewels. */
export class yibao1UI extends view(
  'yibao1',
  {
    imgList: image({ ...skins.inset, x: 24, y: 30, width: 650, height: 330 }),
    listItems: list({
      x: 36,
      y: 44,
      width: 626,
      height: 302,
      spaceX: 8,
      spaceY: 8,
      cell: custom(
        'JewCombBox',
        { width: 118, height: 122 },
        {
          ctn: box({ x: 6, y: 8, width: 106, height: 106 }),
          selectBox: image({ ...skins.selected, x: 1, y: 3, width: 116, height: 116 }),
          tip: redDot({ x: 106, y: 16 }),
        },
      ),
    }),
    imgRecipe: image({ ...skins.row, x: 24, y: 380, width: 650, height: 340 }),
    ...emptyHint('labChoose', '请在上方选择要合成的异宝', 532),
    box4: custom(
      'IconGridNameCellL',
      { x: (width - 106) / 2, y: 404, width: 106, height: 106 },
      {
        ctn: box({ width: 106, height: 106 }),
        name: label({ y: 112, width: 106, align: 'center', fontSize: fontSize.small }),
      },
    ),
    box1: costIcon({ x: 130, y: 560 }),
    box2: costIcon({ x: (width - 106) / 2, y: 560 }),
    box3: costIcon({ x: 462, y: 560 }),
    btnComb: pushButton('合 成', 'orange', { x: width / 2, y: 790 }),
  },
  { width, height: 876 },
) {}
