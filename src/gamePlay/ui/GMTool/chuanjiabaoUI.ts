/*
 * Lays out a window for commands: a scrollable rich text for the list, a description below it, and
 * one input field for an argument. The frame's parts are spread into the same object as the
 * window's own, so a part named like one of the frame's would replace it.
 */
import { image, label, panel, rich, view } from '#engine';
import { smallButton, textField, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Shared by the frame and the view's root. The height of 860 is written out in both places and has
 * to change in both.
 */
const width = 650;

/**
 * labName sets its larger fontSize after the spread; put before it, the size would fall back to
 * normal.
 */
const caption = { fontSize: fontSize.normal, color: textColor.onPaperTitle } as const;

/** The commands of operators. */
export class chuanjiabaoUI extends view(
  'chuanjiabao',
  {
    ...windowFrame('传家宝', width, 860),
    labName: label({ ...caption, x: 50, y: 84, fontSize: fontSize.large }),
    btnHome: smallButton('首 页', 'green', { x: 392, y: 98 }),
    btnBack: smallButton('返 回', 'yellow', { x: 534, y: 98 }),
    imgList: image({ ...skins.paper, x: 40, y: 136, width: 570, height: 420 }),
    pCmdList: panel(
      { x: 64, y: 154, width: 522, height: 384 },
      { htmlContent: rich({ width: 514, style: { leading: 10 } }) },
    ),
    labDesc: label({ ...caption, x: 50, y: 574, text: '功能说明' }),
    txtDesc: label({
      x: 50,
      y: 608,
      width: 550,
      height: 112,
      wordWrap: true,
      overflow: 'scroll',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    labArg: label({ ...caption, x: 50, y: 752, text: '输入框' }),
    inpArg: textField({
      x: 134,
      y: 736,
      width: 466,
    }),
  },
  { y: 150, width, height: 860 },
) {}
