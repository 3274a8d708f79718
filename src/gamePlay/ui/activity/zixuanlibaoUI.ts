/*
 * Lays out a page of packs with the remaining time above a scrolling list. The list starts at 34
 * and is 756 - 38 = 718 high, which leaves 4 px below it and room for four packs: 4 * 172 + 3 * 8
 * = 712.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { pageSize } from './frameParts';
import { optionSlot } from './optionParts';

/**
 * `done`, `buy` and `gotted` share the right side of the row, the two buttons at the very same
 * place, and nothing here hides any of them. The `add` box takes taps over its full 360 px, not
 * just on the plus sign, and its slots take input as well. Three slots fit in it: 26 + 3 * 106 + 2
 * * 4 = 352.
 */
const pack = custom(
  'OptBoxCell',
  { width: 666, height: 172 },
  {
    imgRow: image({ ...skins.row, width: 666, height: 170 }),
    name: label({ x: 24, y: 14, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    rwd: itemIcon({ x: 22, y: 50 }),
    add: box(
      { x: 134, y: 50, width: 360, height: 106, input: 'on' },
      {
        labPlus: label({ x: 0, y: 36, text: '+', fontSize: 32, color: textColor.onPaperSoft }),
        rwds: list({ x: 26, height: 106, spaceX: 4, horizontal: true, cell: optionSlot() }),
      },
    ),
    change: label({ x: 380, y: 18, text: '点击可更换', color: textColor.link, input: 'on' }),
    desc: rich({
      x: 506,
      y: 18,
      width: 140,
      style: { align: 'center', color: textColor.onPaper, fontSize: fontSize.normal },
    }),
    done: pushButton('选择奖励', 'green', {
      x: 576,
      y: 104,
      width: 140,
      height: 58,
      labelSize: 24,
    }),
    buy: pushButton('', 'orange', { x: 576, y: 104, width: 140, height: 58, labelSize: 24 }),
    gotted: image({ skin: 'ui/shop/stamp.png', x: 512, y: 60 }),
  },
);

/** Packs whose contents the player picks. */
export class zixuanlibaoUI extends view(
  'zixuanlibao',
  {
    labTimeName: label({ x: 420, y: 4, text: '剩余时间', color: textColor.onPaperSoft }),
    labTime: label({ x: 516, y: 4 }),
    listItem: list({
      x: 6,
      y: 34,
      width: 666,
      height: pageSize.height - 38,
      spaceY: 8,
      cell: pack,
    }),
  },
  pageSize,
) {}
