import { box, view } from '#engine';
import { pushButton, textButton } from '../kit/frames';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/** The tip of a hero's soul. */
export class daojutips11UI extends view(
  'daojutips11',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxWay: box(
      { y: 290, width: tipWidth, height: 44 },
      { btnGetWay: textButton('道具来源>', { x: tipWidth - tipMargin - 50, y: 20 }) },
    ),
    boxUse: box(
      { y: 340, width: tipWidth, height: 86 },
      {
        boxUse1: box(
          { y: 42, centerX: 0, width: 1 },
          {
            btnResolve: pushButton('分 解', 'blue', {}),
            btnComb: pushButton('合 成', 'orange', {}),
          },
        ),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
