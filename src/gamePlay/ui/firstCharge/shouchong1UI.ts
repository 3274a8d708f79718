/*
 * Builds the daily recharge window: a banner, a tab for each tier, the rewards of the chosen tier
 * and the amount still to be recharged. The tabs are made from one template instead of fixed
 * items, so their number is not set here. The row of rewards is centred and grows sideways with
 * its items.
 */
import { button, custom, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { claimButton, inMiddle, pushButton, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { outlined, textColor } from '../kit/theme';

/**
 * The reward panel is fitted to this width: 36 + 628 + 36 = 700.
 */
const size = { width: 700, height: 816 } as const;

/**
 * One place for both the recharge and the claim button, so only one of them should show at a time.
 * Its x is half the window's width.
 */
const charge = { x: 350, y: 730 } as const;

/** A tier: its picture with the price below. */
const tierTab = button(
  { width: 112, height: 112, labelSize: 24, labelY: 34, labelStroke: 4, input: 'on' },
  {
    selectBox: image({ ...skins.selected, x: -2, y: -2, width: 116, height: 116, visible: false }),
    tip: redDot({ x: 102, y: 12 }),
  },
);

/** The rewards for what is recharged on one day. */
export class shouchong1UI extends view(
  'shouchong1',
  {
    ...windowFrame('每日首充', size.width, size.height),
    imgBG: image({ skin: 'ui/fuli/first.png', x: 31, y: 66 }),
    labNote: label({
      ...outlined,
      x: 60,
      y: 226,
      width: 420,
      text: '今日充值达到档位，即可领取奖励',
    }),
    tabFCType: custom('TabNav', { x: 158, y: 346, space: 24, item: tierTab }),
    imgPage: image({ ...skins.inset, x: 36, y: 472, width: 628, height: 168 }),
    listRwds: list({
      y: 488,
      centerX: 0,
      height: 136,
      spaceX: 14,
      horizontal: true,
      cell: itemCell(),
    }),
    labYBName: label({ x: 230, y: 654, text: '还需充值元宝', color: textColor.onPaperSoft }),
    labYB: label({ x: 376, y: 654, color: textColor.onPaperTitle }),
    btnCharge: pushButton('去充值', 'green', charge),
    btnGet: claimButton(charge),
    imgTip: redDot({ x: 440, y: 704 }),
    imgGotted: image({ skin: 'ui/baseUI/img_got.png', centerX: 0, y: 520 }),
  },
  inMiddle(size.width, size.height),
) {}
