import { box, view } from '#engine';
import { pushButton } from '../kit/frames';
import {
  countButton,
  countInput,
  countSlider,
  itemInfo,
  tipClose,
  tipGround,
  tipMargin,
  tipView,
  tipWidth,
} from '../kit/tipParts';

/** Uses many of an item at once. */
export class daojutips5UI extends view(
  'daojutips5',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxNum: box(
      { y: 290, width: tipWidth, height: 130 },
      {
        btnReduce10: countButton('least', 90),
        btnReduce1: countButton('less', 154),
        inputCnt: countInput({ x: 195, y: 11 }),
        btnAdd1: countButton('more', 406),
        btnAdd10: countButton('most', 470),
        sliderNum: countSlider({ x: tipMargin + 20, y: 76, width: tipWidth - 2 * tipMargin - 40 }),
      },
    ),
    boxUse: box(
      { y: 430, width: tipWidth, height: 84 },
      { btnUse: pushButton('使 用', 'orange', { x: tipWidth / 2, y: 44 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
