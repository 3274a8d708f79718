/*
 * Lays out a page with a description and the sum recharged today at the top, and a list of gift
 * rows below.
 */
import { custom, image, label, list, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { giftRow, rowSize } from './giftRow';
import { pageSize } from './pageSize';

/**
 * `charge` has the same place as `done` from `giftRow`, so a row has room for just one of the two
 * at a time. The row keeps the common size, whose width the list repeats.
 */
const gift = custom('WealLeapBox', rowSize, {
  ...giftRow,
  charge: pushButton('去充值', 'green', { x: 560, y: 96, width: 150, height: 60, labelSize: 24 }),
});

/** The gifts for days with a recharge. */
export class jitianhaoliUI extends view(
  'jitianhaoli',
  {
    imgHead: image({ ...skins.row, width: 678, height: 92 }),
    htmlDesc: rich({ x: 20, y: 14, width: 638, style: { align: 'center' } }),
    labHead: label({ x: 232, y: 52, text: '今日充值', color: textColor.onPaper }),
    labYB: label({ x: 334, y: 52, color: textColor.onPaperTitle }),
    imgPage: image({ ...skins.inset, y: 100, width: 678, height: 696 }),
    listRwds: list({ x: 12, y: 110, width: 654, height: 676, spaceY: 6, cell: gift }),
  },
  pageSize,
) {}
