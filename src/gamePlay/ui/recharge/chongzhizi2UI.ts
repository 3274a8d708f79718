/*
 * Lays out a dialog that shows the daily gift of one VIP level at a time, with arrows on both
 * sides to turn to other levels. The level and its rewards are empty here and must change together
 * on each turn. The reward list has no width of its own and is centred, so it suits a varying
 * number of items.
 */
import { image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { claimButton, closeButton, inMiddle, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const size = { width: 600, height: 470 } as const;

/** What a VIP level gives every day. */
export class chongzhizi2UI extends view(
  'chongzhizi2',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('每日福利'),
    btnClose: closeButton(size.width),
    labVip: label({ centerX: 0, y: 76, fontSize: 40, color: textColor.onPaperTitle }),
    labAbout: label({
      centerX: 0,
      y: 134,
      text: '玩家每日可领取以下奖励',
      color: textColor.onPaper,
    }),
    imgRewards: image({ ...skins.inset, x: 84, y: 174, width: 432, height: 172 }),
    listRwd: list({
      centerX: 0,
      y: 192,
      height: 136,
      spaceX: 12,
      horizontal: true,
      cell: itemCell(),
    }),
    btnPrev: roundButton('arrow_left.png', { x: 46, y: 260, width: 60, height: 60 }),
    btnNext: roundButton('arrow_right.png', { x: size.width - 46, y: 260, width: 60, height: 60 }),
    btnGet: claimButton({ x: size.width / 2, y: 404 }),
  },
  inMiddle(size.width, size.height),
) {}
