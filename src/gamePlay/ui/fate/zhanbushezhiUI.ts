/*
 * Builds a small dialog with two rows, one for the quality to collect and one for the quality to
 * sell, each a caption and a value between two arrows.
 */
import { image, label, view } from '#engine';
import { closeButton, inMiddle, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Also places the close button, which is set from the width.
 */
const size = { width: 560, height: 340 } as const;

/**
 * Here y is the middle line of a row, as for the arrows; the text starts 12 above it, so row 132
 * puts it at 120.
 */
const what = (text: string, y: number) =>
  label({ x: 60, y: y - 12, text, color: textColor.onPaper });
/**
 * The value is centred on 300 + 140 / 2 = 370, halfway between the arrows at 268 and 472.
 */
const limit = (y: number) =>
  label({ x: 300, y: y - 14, width: 140, align: 'center', fontSize: fontSize.large });

/** Which fortunes are taken with all others, and which are sold. */
export class zhanbushezhiUI extends view(
  'zhanbushezhi',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('占卜设置'),
    labGetWhat: what('收取的品质', 132),
    btnLeft1: roundButton('arrow_left.png', { x: 268, y: 132 }),
    labGet: limit(132),
    btnRight1: roundButton('arrow_right.png', { x: 472, y: 132 }),
    labSellWhat: what('出售的品质', 222),
    btnLeft2: roundButton('arrow_left.png', { x: 268, y: 222 }),
    labSell: limit(222),
    btnRight2: roundButton('arrow_right.png', { x: 472, y: 222 }),
    btnClose: closeButton(size.width),
  },
  inMiddle(size.width, size.height),
) {}
