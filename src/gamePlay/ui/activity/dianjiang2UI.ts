/*
 * Lays out a window with a row of reward targets, a progress bar that runs through them, the
 * current count and a line with the rule.
 */
import { bar, box, custom, image, label, list, view } from '#engine';
import { inMiddle, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * The bar's ground and the list are both centred on this width: 51 + 538 / 2 and 55 + 530 / 2 give
 * 320.
 */
const [width, height] = [640, 410];

/**
 * Five targets of 106 fill the list's 530 without gaps. The space between the icon's end at 106
 * and the number at 146 is left for the bar: with the list at y 124 it runs from 230 to 270, and
 * the bar's ground from 238 to 262.
 */
const target = custom(
  'CardTableRwdBox',
  { width: 106, height: 176, input: 'on' },
  {
    ctn: box({ width: 106, height: 106 }),
    num: label({ y: 146, width: 106, align: 'center', color: textColor.onPaperTitle }),
    tip: redDot({ x: 96, y: 10 }),
  },
);

/** Rewards for many summons of an event. */
export class dianjiang2UI extends view(
  'dianjiang2',
  {
    ...windowFrame('点将奖励', width, height),
    labCountName: label({ x: 55, y: 82, text: '当前点将次数', color: textColor.onPaperSoft }),
    labCount: label({ x: 200, y: 82, color: textColor.onPaperTitle }),
    imgProBack: image({ ...skins.barBack, x: 51, y: 238, width: 538, height: 24 }),
    proVal: bar({ ...skins.barGold, x: 55, y: 241, height: 18 }),
    listRwd: list({ x: 55, y: 124, width: 530, height: 176, horizontal: true, cell: target }),
    labRule: label({
      centerX: 0,
      y: 322,
      width: 540,
      align: 'center',
      wordWrap: true,
      text: '限定点将期间到指定次数，可获得对应奖励',
      color: textColor.onPaper,
    }),
  },
  inMiddle(width, height),
) {}
