import { box, view } from '#engine';
import { pushButton, smallButton, textButton } from '../kit/frames';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/** The tip of a hero's fragments. */
export class daojutips3UI extends view(
  'daojutips3',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxBtn: box(
      { y: 290, width: tipWidth, height: 130 },
      {
        btnWay: textButton('道具来源>', { x: tipWidth - tipMargin - 50, y: 20 }),
        boxUse1: box(
          { y: 86, centerX: 0, width: 1 },
          {
            btnMelt: pushButton('熔 炼', 'blue', {}),
            btnComp: pushButton('合 成', 'orange', {}),
          },
        ),
      },
    ),
    // On the dark plate, above the parts that are stacked.
    backGroundHead: box(
      { width: tipWidth, passThrough: true },
      { btnDetail: smallButton('详 情', 'yellow', { x: tipWidth - tipMargin - 60, y: 92 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
