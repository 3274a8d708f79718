import { box, custom, label, list } from '#engine';
import { fontSize } from './theme';

/** Items with their counts and names, four in a row, for windows that ask before they happen. */
export const rewardList = (y: number) =>
  list({
    x: 65,
    y,
    width: 470,
    height: 230,
    spaceX: 10,
    cell: custom(
      'RwdItem',
      { width: 110, height: 142 },
      {
        imgIcon: box({ x: 2, width: 106, height: 106 }),
        labName: label({ y: 112, width: 110, align: 'center', fontSize: fontSize.small }),
      },
    ),
  });
