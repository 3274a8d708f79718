import { custom, each, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { centred } from './ringParts';

const size = { width: 720, height: 960 } as const;
const row = { width: 660, height: 156 } as const;

/** One of the two with the points after the series. */
const fighter = <const N extends 1 | 2>(who: N, x: number) => ({
  ...each([`head${who}` as const], () =>
    custom('RoundImg', { x: x + 56, y: 8, width: 76, height: 76 }),
  ),
  ...each([`res${who}` as const], () => image({ x: x + 106, y: 48, width: 44, height: 44 })),
  ...each([`name${who}` as const], () =>
    label({ ...centred(x, 92, 190), fontSize: fontSize.small, color: textColor.onPaper }),
  ),
  ...each([`pt${who}` as const], () =>
    label({
      ...centred(x + 50, 117, 90),
      fontSize: fontSize.normal,
      color: textColor.onPaperTitle,
    }),
  ),
  ...each([`arrow${who}` as const], () => image({ x: x + 138, y: 116, width: 20, height: 23 })),
});

const series = custom('RecordCell', row, {
  imgRow: image({ ...skins.row, ...row }),
  ...fighter(1, 8),
  ...fighter(2, 238),
  time: label({ ...centred(434, 38, 216), fontSize: fontSize.small, color: textColor.onPaperSoft }),
  detail: smallButton('详 情', 'yellow', { x: 542, y: 98 }),
});

/** The series that the player has fought in the ring. */
export class kfltzhanbao1UI extends view(
  'kfltzhanbao1',
  {
    ...windowFrame('擂台战报', size.width, size.height),
    listRecs: list({ x: 30, y: 76, width: row.width, height: 850, spaceY: 6, cell: series }),
    imgNull: emptyNote({ y: 300 }),
  },
  inMiddle(size.width, size.height),
) {}
