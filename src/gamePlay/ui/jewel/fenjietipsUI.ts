import { box, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { pushButton } from '../kit/frames';
import { textColor } from '../kit/theme';
import {
  countControls,
  countInput,
  itemInfo,
  tipClose,
  tipGround,
  tipView,
  tipWidth,
} from '../kit/tipParts';

/** Melts a number of items into others. */
export class fenjietipsUI extends view(
  'fenjietips',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxNum: box(
      { y: 290, width: tipWidth, height: 130 },
      { ...countControls(36), inputCnt: countInput(36) },
    ),
    boxRes: box(
      { y: 430, width: tipWidth, height: 156 },
      {
        labRes: label({ centerX: 0, text: '分解可得', color: textColor.onPaperTitle }),
        listRes: list({
          y: 36,
          centerX: 0,
          height: 106,
          spaceX: 14,
          horizontal: true,
          cell: rewardCell(),
        }),
      },
    ),
    boxUse: box(
      { y: 600, width: tipWidth, height: 84 },
      { btnResolve: pushButton('分 解', 'orange', { x: tipWidth / 2, y: 44 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
