/*
 * Lays out a window with two tabs above a single list of hero rows, with a state line between them
 * and a note for when the list is empty.
 */
import { custom, each, image, label, list, tab, view } from '#engine';
import { emptyNote, inMiddle, redDot, smallButton, tabButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The content is 612 wide from x 34, ending at 646, which leaves 34 on the right as well.
 */
const size = { width: 680, height: 900 } as const;
/**
 * Read by tab index, so the order must follow `item0`, `item1`. Two tabs of 306 fill the 612 of
 * the list.
 */
const titles = ['好友助阵', '我的支援'];

/**
 * One row of the list; its width equals the list's 612, so changing one means changing the other.
 */
const hero = custom(
  'SupportMeBox',
  { width: 612, height: 130 },
  {
    imgRow: image({ ...skins.row, width: 612, height: 128 }),
    boxCard: heroIcon({ x: 18, y: 11 }),
    labName: label({ x: 142, y: 22, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labCP: label({ x: 142, y: 60, color: textColor.onPaper }),
    labOthersName: label({
      x: 142,
      y: 92,
      width: 300,
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    labOverCP: label({ x: 440, y: 54, fontSize: 20, text: '战斗力超出范围', color: textColor.bad }),
    btnChoose: smallButton('招募', 'yellow', { x: 520, y: 64 }),
  },
);

/** Heroes of friends, and for friends. */
export class fubenshilian3UI extends view(
  'fubenshilian3',
  {
    ...windowFrame('好友助阵', size.width, size.height),
    tabSupport: tab(
      { x: 34, y: 74 },
      each(['item0', 'item1'], (index) =>
        tabButton({ label: titles[index], x: index * 306, width: 306 }),
      ),
    ),
    imgTipSupport: redDot({ x: 634, y: 84 }),
    labState: label({
      x: 34,
      y: 144,
      width: 612,
      align: 'center',
      fontSize: 20,
      color: textColor.onPaperSoft,
    }),
    listMySupport: list({ x: 34, y: 180, width: 612, height: 674, spaceY: 8, cell: hero }),
    imgNul: emptyNote({ y: 380 }),
  },
  inMiddle(size.width, size.height),
) {}
