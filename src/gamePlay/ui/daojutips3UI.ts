import { box, view } from '#engine';
import { pushButton, textButton } from './frames';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from './tipParts';

/** The tip of a hero's fragments. */
export class daojutips3UI extends view(
  'daojutips3',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    btnDetail: textButton('详情', { x: tipWidth - tipMargin - 20, y: 210 }),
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
    ...tipClose(),
  },
  tipView,
) {}
