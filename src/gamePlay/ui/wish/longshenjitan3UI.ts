import { box, each, image, label, list, panel, tab, view } from '#engine';
import { chanceCell } from '../kit/chanceCell';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const camps = ['火', '水', '风', '雷', '阴阳'];

const heading = (text: string) =>
  label({ x: 20, y: 8, text, fontSize: 24, color: textColor.onLacquer });

const prizes = list({ x: 25, y: 46, width: 560, columns: 4, spaceX: 12, cell: chanceCell() });

/** What wishes can bring, by camps. */
export class longshenjitan3UI extends view(
  'longshenjitan3',
  {
    ...windowFrame('祈愿概率', 690, 900),
    tabWishType: tab(
      { x: 35, y: 72 },
      each(['btnCamp0', 'btnCamp1', 'btnCamp2', 'btnCamp3', 'btnCamp4'], (index) =>
        tabButton({ x: index * 124, width: 120, label: camps[index] }),
      ),
    ),
    imgPage: image({ ...skins.inset, x: 32, y: 134, width: 626, height: 690 }),
    pShow: panel(
      { x: 42, y: 142, width: 606, height: 674 },
      {
        boxList: box(
          { width: 606 },
          {
            box1: box({ width: 606 }, { labStar5: heading('五星'), list1: prizes }),
            box2: box({ width: 606 }, { labStar4: heading('四星'), list2: prizes }),
          },
        ),
      },
    ),
    labSum: label({
      centerX: 0,
      y: 838,
      text: '每次祈愿得其中一种',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(690, 900),
) {}
