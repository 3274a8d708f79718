import { box, label, view } from '#engine';
import { pushButton, textButton } from '../kit/frames';
import { textColor } from '../kit/theme';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/** The tip of an item. */
export class daojutipsUI extends view(
  'daojutips',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    labT: label(
      { x: tipMargin, y: 210, height: 32, text: '时限', color: textColor.onPaperSoft },
      { labTime: label({ x: 60, color: textColor.bad }) },
    ),
    labT2: label(
      { x: tipMargin, y: 250, height: 32, text: '到期时间：', color: textColor.onPaperSoft },
      { labTime2: label({ x: 110, color: textColor.onPaper }) },
    ),
    boxUse: box(
      { y: 290, width: tipWidth, height: 130 },
      {
        btnGetWay: textButton('道具来源>', { x: tipWidth - tipMargin - 50, y: 20 }),
        boxUse1: box(
          { y: 86, centerX: 0, width: 66 },
          {
            btnMelt: pushButton('熔 炼', 'blue', {}),
            btnUse: pushButton('使 用', 'orange', {}),
          },
        ),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
