/*
 * Lays out a centred dialog with a line for the time and a grid of reward boxes. The grid sets no
 * column count; its width does the work, as 4 boxes of 106 and 3 gaps of 16 make exactly 472.
 */
import { box, custom, image, label, list, view } from '#engine';
import { closeButton, inMiddle, redDot, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * Shared by the dialog, the close button, the time row and the centring, which keeps them in step.
 */
const size = { width: 600, height: 430 } as const;

/**
 * `labState` is an image, not a label, in spite of its prefix.
 */
const reward = custom(
  'OnlineRwdBox',
  { width: 106, height: 106, input: 'on' },
  {
    imgIcon: box({ width: 106, height: 106 }),
    labState: image({ skin: 'ui/baseUI/img_got.png', centerX: 0, centerY: 0 }),
    imgTip: redDot({ x: 98, y: 8 }),
  },
);

/** The rewards for time in the game. */
export class fuliOnline1UI extends view(
  'fuliOnline1',
  {
    imgFrame: image({ ...skins.dialog, ...size }),
    imgTitleBar: titleBar('在线奖励'),
    btnClose: closeButton(size.width),
    boxTime: box(
      { x: 0, y: 76, width: size.width, height: 30 },
      {
        labNext: label({ x: 190, text: '下档奖励', color: textColor.onPaper }),
        labTime: label({ x: 296, color: textColor.good }),
      },
    ),
    listRwd: list({ x: 64, y: 126, width: 472, height: 240, spaceX: 16, spaceY: 20, cell: reward }),
  },
  inMiddle(size.width, size.height),
) {}
