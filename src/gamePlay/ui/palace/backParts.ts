import { box, label, list } from '#engine';
import { itemCell } from '../kit/cells';
import { fontSize, textColor } from '../kit/theme';
import { tipMargin, tipWidth } from '../kit/tipParts';

/** The upper part of a tip that lists what heroes give back. */
export const backList = (title: string) => ({
  boxTitle: box(
    { width: tipWidth, height: 70 },
    {
      labTitle: label({
        y: 28,
        width: tipWidth,
        align: 'center',
        text: title,
        fontSize: fontSize.large,
        color: textColor.onPaperTitle,
      }),
    },
  ),
  boxItems: box(
    { y: 70, width: tipWidth, height: 160 },
    {
      listItems: list({
        x: tipMargin - 14,
        y: 8,
        width: tipWidth - 2 * tipMargin + 48,
        height: 146,
        columns: 4,
        spaceX: 8,
        spaceY: 8,
        cell: itemCell(),
      }),
    },
  ),
});
