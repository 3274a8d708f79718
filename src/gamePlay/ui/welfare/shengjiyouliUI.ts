/*
 * Lays out a page with the time left and a shop button at the top, and a list of gift rows below.
 */
import { custom, image, label, list, view } from '#engine';
import { smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { giftRow, rowNote, rowSize } from './giftRow';
import { pageSize } from './pageSize';

/**
 * The common row with one more label, `num`, which stands over the button. The list has the width
 * of a row, 654, centred in the page of 678.
 */
const gift = custom('LevGiftCell', rowSize, { ...giftRow, num: rowNote });

/** The gifts for levels, of which there are only so many. */
export class shengjiyouliUI extends view(
  'shengjiyouli',
  {
    imgHead: image({ ...skins.row, width: 678, height: 68 }),
    labHead: label({ x: 22, y: 22, text: '活动剩余时间', color: textColor.onPaper }),
    labTime: label({ x: 168, y: 22 }),
    btnSP: smallButton('特权商店', 'green', { x: 590, y: 33 }),
    imgPage: image({ ...skins.inset, y: 76, width: 678, height: 720 }),
    listRwds: list({ x: 12, y: 86, width: 654, height: 700, spaceY: 6, cell: gift }),
  },
  pageSize,
) {}
