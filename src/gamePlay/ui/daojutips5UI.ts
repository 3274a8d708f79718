import { box, view } from '#engine';
import { pushButton, roundButton } from './frames';
import {
  countInput,
  countSlider,
  itemInfo,
  tipClose,
  tipGround,
  tipMargin,
  tipView,
  tipWidth,
} from './tipParts';

/** Uses many of an item at once. */
export class daojutips5UI extends view(
  'daojutips5',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxNum: box(
      { y: 290, width: tipWidth, height: 130 },
      {
        btnReduce10: roundButton('btn_least.png', { x: 90, y: 36 }),
        btnReduce1: roundButton('btn_less.png', { x: 154, y: 36 }),
        inputCnt: countInput({ x: 195, y: 11 }),
        btnAdd1: roundButton('btn_more.png', { x: 406, y: 36 }),
        btnAdd10: roundButton('btn_most.png', { x: 470, y: 36 }),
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
