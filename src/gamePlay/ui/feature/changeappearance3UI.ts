/*
 * Builds the page for portrait borders: a panel at the top shows one border around the portrait
 * with its name, remaining time and description, and a grid below offers the borders to choose
 * from. The portrait and the border in the panel have different sizes but one centre, 50 + 132 / 2
 * = 34 + 164 / 2 = 116 across, so moving one means moving the other.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { lookPage } from '../kit/lookParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Four with gaps of 7 need 4 * 146 + 3 * 7 = 605 of the list's 606, so a wider cell would not fit.
 * The border picture has no skin here and must get it for each entry.
 */
const borderCell = custom(
  'BorderCell',
  { width: 146, height: 176, input: 'on' },
  {
    imgPlate: image({ ...skins.row, width: 146, height: 176 }),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 152, height: 182 }),
    imgBorder: image({ x: 13, y: 10, width: 120, height: 120 }),
    imgUsedTip: image({ skin: 'ui/xingxiang/worn.png', x: 90, y: 0 }),
    labName: label({
      y: 138,
      width: 146,
      align: 'center',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
  },
);

/** The borders of portraits. */
export class changeappearance3UI extends view(
  'changeappearance3',
  {
    imgTips: image({ ...skins.row, x: 16, y: 16, width: 632, height: 226 }),
    boxTips: box(
      { x: 16, y: 16, width: 632, height: 226 },
      {
        imgIcon: custom('RoundImg', { x: 50, y: 46, width: 132, height: 132 }),
        imgBorder: image({ x: 34, y: 30, width: 164, height: 164 }),
        labName: label({ x: 230, y: 28, fontSize: fontSize.title, color: textColor.onPaperTitle }),
        labRestT: label({ x: 230, y: 76, fontSize: fontSize.normal, color: textColor.good }),
        labDesc: rich({ x: 230, y: 112, width: 380, style: { lineHeight: 30 } }),
      },
    ),
    imgList: image({ ...skins.inset, x: 16, y: 258, width: 632, height: 520 }),
    listBorder: list({
      x: 30,
      y: 274,
      width: 606,
      height: 490,
      columns: 4,
      spaceX: 7,
      spaceY: 10,
      selectEnable: true,
      cell: borderCell,
    }),
    btnChange: pushButton('更换', 'orange', { x: 332, y: 830 }),
  },
  lookPage,
) {}
