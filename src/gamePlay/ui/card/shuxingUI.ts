/*
 * Stacks a hero's power and two headed attribute lists in a tip, by fixed y values. The list boxes
 * state no height: the first has 90 pixels, from 130 to 220, before the second heading's box
 * starts. The number label and the lists hold no data here.
 */
import { box, label, view } from '#engine';
import { fontSize, textColor } from '../kit/theme';
import { tipAttributes, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Serves both headings, so they share the tip's left margin and sit 14 below the top of their own
 * boxes.
 */
const title = (words: string) =>
  label({
    x: tipMargin,
    y: 14,
    text: words,
    fontSize: fontSize.normal,
    color: textColor.onPaperTitle,
  });

/** All attributes of a hero. */
export class shuxingUI extends view(
  'shuxing',
  {
    backGround: tipGround(),
    boxPower: box(
      { width: tipWidth, height: 84 },
      {
        labPower: label({
          x: tipMargin + 10,
          y: 46,
          text: '战力',
          fontSize: fontSize.large,
          color: textColor.onPaperSoft,
        }),
        labCP: label({ x: 118, y: 46, fontSize: fontSize.large, color: textColor.onPaper }),
      },
    ),
    boxBaseTitle: box({ y: 80, width: tipWidth, height: 46 }, { labBase: title('基础属性') }),
    boxBaseAttr: box({ y: 130, width: tipWidth }, { listBaseAttr: tipAttributes() }),
    boxTitle: box({ y: 220, width: tipWidth, height: 46 }, { labOthers: title('进阶属性') }),
    boxAttr: box({ y: 270, width: tipWidth }, { listAttr: tipAttributes() }),
    ...tipClose(),
  },
  tipView,
) {}
