/*
 * Shows two titled groups of rewards, one above the other, in a scrolling panel. Both groups are
 * built from the same two helpers and differ only in title and member names.
 */
import { box, image, label, list, panel, vbox, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 640, height: 760 } as const;
/**
 * Width of the panel and of what it holds, kept equal so that nothing sticks out sideways.
 */
const width = 560;

const title = (text: string) =>
  label({ x: 8, y: 8, text, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/**
 * Starts below the title and ends at 44 + 136 = 180, inside the 190 of its box. Three gaps of 24
 * leave 480, or 120 for each column.
 */
const items = () =>
  list({
    x: 4,
    y: 44,
    width: 552,
    height: 136,
    columns: 4,
    spaceX: 24,
    spaceY: 8,
    cell: itemCell(),
  });

/** What may be in a box. */
export class boxtips1UI extends view(
  'boxtips1',
  {
    ...windowFrame('奖励预览', size.width, size.height),
    imgPage: image({ ...skins.row, x: 34, y: 68, width: 572, height: 640 }),
    pContent: panel(
      { x: 40, y: 78, width, height: 616 },
      {
        boxContent: vbox(
          { width },
          {
            box1: box(
              { width, height: 190 },
              { labGreat: title('【极品奖励】'), listItem1: items() },
            ),
            box2: box(
              { y: 200, width, height: 190 },
              { labRare: title('【高级奖励】'), listItem2: items() },
            ),
          },
        ),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
