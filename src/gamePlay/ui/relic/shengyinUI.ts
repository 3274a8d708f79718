import { box, label, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { pushButton, titleBar } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import {
  countButton,
  countSlider,
  tipClose,
  tipGround,
  tipMargin,
  tipView,
  tipWidth,
} from '../kit/tipParts';
import { attributes } from './relicParts';

/** Puts emblems into a relic. */
export class shengyinUI extends view(
  'shengyin',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 190 },
      {
        imgTitleBar: titleBar('神器圣印'),
        imgIcon: itemIcon({ x: 70, y: 74 }),
        labTitle: label({ x: 206, y: 90, text: '圣印等级', color: textColor.onPaperSoft }),
        labNum: label({ x: 206, y: 124, fontSize: fontSize.title, color: textColor.onPaperTitle }),
      },
    ),
    boxAttrs: box(
      { width: tipWidth, height: 60 },
      { listAttr: attributes(tipMargin, 4, tipWidth - 2 * tipMargin) },
    ),
    boxCount: box(
      { width: tipWidth, height: 130 },
      {
        boxNum: box(
          { width: tipWidth, height: 130 },
          {
            btnSub: countButton('less', 100, 40),
            labUseNum: label({
              x: 180,
              y: 28,
              width: 200,
              align: 'center',
              fontSize: fontSize.large,
              color: textColor.onPaper,
            }),
            btnAdd: countButton('more', 402, 40),
            btnMax: countButton('most', 466, 40),
            barNum: countSlider({ x: 64, y: 84, width: 432 }),
          },
        ),
        labDesc: label({ centerX: 0, y: 50, color: textColor.bad }),
      },
    ),
    boxUse: box(
      { width: tipWidth, height: 84 },
      { btnUse: pushButton('刻 印', 'orange', { x: tipWidth / 2, y: 44 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
