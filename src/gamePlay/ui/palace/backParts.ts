import { box, label, list } from '#engine';
import { itemCell } from '../kit/cells';
import { fontSize, textColor } from '../kit/theme';
import { tipWidth } from '../kit/tipParts';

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
      // Souls and star sand: few enough for one row.
      listItems: list({
        centerX: 0,
        y: 8,
        height: 146,
        horizontal: true,
        spaceX: 8,
        cell: itemCell(),
      }),
    },
  ),
});
