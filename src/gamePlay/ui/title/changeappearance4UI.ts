/*
 * Fills a page with one scrolling list of titles, each row showing the title's picture,
 * attributes, condition text, time and a button to wear it.
 */
import { custom, image, label, list, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { lookPage } from '../kit/lookParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The list is 848 high and shows five whole rows, 5 * 158 + 4 * 8 = 822, with a strip of the
 * sixth. Two attributes fill their list exactly: 2 * 205 + 10 = 420. The width must match that of
 * the list.
 */
const titleCell = custom(
  'TitleItem',
  { width: 632, height: 158 },
  {
    imgRow: image({ ...skins.row, width: 632, height: 158 }),
    imgTitle: custom('EditorImg', { x: 14, y: 6, width: 260, height: 72, unloadedIcon: false }),
    imgWear: custom('EditorImg', {
      x: 284,
      y: 16,
      width: 92,
      height: 44,
      baseUI: true,
      unloadedIcon: false,
    }),
    listAttr: list({
      x: 18,
      y: 78,
      width: 420,
      height: 34,
      horizontal: true,
      spaceX: 10,
      cell: attributeCell(205),
    }),
    htmlAct: rich({ x: 22, y: 116, width: 590 }),
    labTime: label({
      x: 440,
      y: 86,
      width: 180,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.good,
    }),
    btnWear: pushButton('佩 戴', 'red', { x: 528, y: 46, width: 150, height: 58 }),
  },
);

/** The titles. */
export class changeappearance4UI extends view(
  'changeappearance4',
  {
    listTitle: list({ x: 16, y: 16, width: 632, height: 848, spaceY: 8, cell: titleCell }),
  },
  lookPage,
) {}
