import { box, label, view } from '#engine';
import { pushButton } from '../kit/frames';
import { textColor } from '../kit/theme';
import { tipClose, tipGround, tipView, tipWidth } from '../kit/tipParts';
import { backList } from './backParts';

/** What heroes would give back. */
export class yingxiongshendian1UI extends view(
  'yingxiongshendian1',
  {
    backGround: tipGround(),
    ...backList('献祭可得'),
    boxButtons: box(
      { y: 240, width: tipWidth, height: 80 },
      {
        labNone: label({
          y: -100,
          width: tipWidth,
          align: 'center',
          text: '尚未选择英雄',
          color: textColor.onPaperSoft,
        }),
        btnConfirm: pushButton('确 定', 'green', { x: tipWidth / 2, y: 44 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
