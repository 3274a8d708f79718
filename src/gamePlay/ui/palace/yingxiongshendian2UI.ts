import { box, label, view } from '#engine';
import { cancelButton, pushButton } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { tipClose, tipGround, tipView, tipWidth } from '../kit/tipParts';
import { backList } from './backParts';

/** The question before heroes go. */
export class yingxiongshendian2UI extends view(
  'yingxiongshendian2',
  {
    backGround: tipGround(),
    ...backList('英雄献祭'),
    boxButtons: box(
      { y: 240, width: tipWidth, height: 120 },
      {
        labWarning: label({
          width: tipWidth,
          align: 'center',
          text: '献祭后英雄将离开，无法恢复',
          fontSize: fontSize.normal,
          color: textColor.bad,
        }),
        btnCancel: cancelButton({ x: 160, y: 80 }),
        btnDone: pushButton('献 祭', 'orange', { x: 400, y: 80 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
