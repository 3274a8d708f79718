/*
 * Lays out a page with a note and a sign-in button at the top and a grid of day cells below. The
 * grid has seven columns: seven cells of 94 with gaps of 1 take 664 of its 668, so there is hardly
 * room for a wider cell.
 */
import { box, custom, image, label, list, view } from '#engine';
import { redDot, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { pageSize } from './pageSize';

/** The icon is a little smaller than elsewhere: a row has seven days. */
const scale = 0.86;

/**
 * The reward goes into `ctn`, whose 106 shrink to about 91 and so fit the cell of 94. The mask,
 * the two state pictures and the dot are declared after it because they lie over the reward.
 */
const day = custom(
  'SignInBox',
  { width: 94, height: 132, input: 'on' },
  {
    name: label({
      width: 94,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperTitle,
    }),
    ctn: box({ x: 2, y: 28, width: 106, height: 106, scaleX: scale, scaleY: scale }),
    imgMask: image({ ...skins.shade, x: 4, y: 30, width: 87, height: 87, alpha: 0.5 }),
    state1: image({ skin: 'ui/baseUI/img_got.png', x: 0, y: 50 }),
    state2: image({ skin: 'ui/fuli/more.png', x: 4, y: 54 }),
    tip: redDot({ x: 86, y: 34 }),
  },
);

/** The calendar with a reward for each day. */
export class fuli1UI extends view(
  'fuli1',
  {
    imgHead: image({ ...skins.row, width: 678, height: 68 }),
    labAbout: label({
      x: 22,
      y: 22,
      text: '每日登录可领奖励，当天充值可再领一份',
      color: textColor.onPaper,
    }),
    btnSign: smallButton('签 到', 'green', { x: 596, y: 33 }),
    imgPage: image({ ...skins.paper, y: 76, width: 678, height: 720 }),
    listRwd: list({
      x: 6,
      y: 88,
      width: 668,
      height: 700,
      columns: 7,
      spaceX: 1,
      spaceY: 8,
      cell: day,
    }),
  },
  pageSize,
) {}
