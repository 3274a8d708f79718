/*
 * Lays out the attribute sheet of a hero: power on top, then base and advanced attributes, each a
 * title above a two-column list. The lists and their boxes get no height here, and the second
 * title stands at a fixed y of 220, so longer base lists need the lower boxes moved.
 */
import { box, label, list, view } from '#engine';
import { attributeCell } from './heroParts';
import { fontSize, textColor } from './theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from './tipParts';

/**
 * Spread into both lists, so their columns line up.
 */
const columns = { x: tipMargin, width: tipWidth - 2 * tipMargin, columns: 2, spaceX: 8, spaceY: 6 };

/**
 * Half of what remains after the gap, so two cells and the gap fill the row exactly.
 */
const cell = attributeCell((columns.width - columns.spaceX) / 2);

/**
 * A section heading, placed relative to its own box.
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
      { width: tipWidth, height: 74 },
      {
        labPower: label({
          x: tipMargin,
          y: 36,
          text: '战力',
          fontSize: fontSize.large,
          color: textColor.onPaperSoft,
        }),
        labCP: label({ x: 108, y: 36, fontSize: fontSize.large, color: textColor.onPaper }),
      },
    ),
    boxBaseTitle: box({ y: 80, width: tipWidth, height: 46 }, { labBase: title('基础属性') }),
    boxBaseAttr: box({ y: 130, width: tipWidth }, { listBaseAttr: list({ ...columns, cell }) }),
    boxTitle: box({ y: 220, width: tipWidth, height: 46 }, { labOthers: title('进阶属性') }),
    boxAttr: box({ y: 270, width: tipWidth }, { listAttr: list({ ...columns, cell }) }),
    ...tipClose(),
  },
  tipView,
) {}
