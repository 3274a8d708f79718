import { box, view } from '#engine';
import { pushButton } from '../kit/frames';
import {
  countButton,
  countInput,
  countSlider,
  itemInfo,
  tipClose,
  tipGround,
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
        btnReduce10: countButton('least', 90, 36),
        btnReduce1: countButton('less', 154, 36),
        inputCnt: countInput(36),
        btnAdd1: countButton('more', 406, 36),
        btnAdd10: countButton('most', 470, 36),
        sliderNum: countSlider({ x: 64, y: 78, width: 432 }),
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
