import { box, custom, view } from '#engine';
import { hidesBar, pageGround, redDot, roundButton, tabButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { altarPage } from './wishParts';

/** The wishing tree; its pages stand in the box, by tabs. */
export class longshenjitanUI extends view(
  'longshenjitan',
  {
    imgAdptBg: pageGround('dl_di.jpg'),
    boxAltar: box(
      { width: 750, height: 1210, centerX: 0, centerY: 56, passThrough: true },
      {
        boxContent: box({ ...altarPage, y: 62, passThrough: true }),
        tabDragon: custom(
          'TabNav',
          { x: 40, y: 0 },
          {
            btnWish: tabButton({ width: 220, label: '祈 愿' }),
            btnTrans: tabButton({ x: 230, width: 220, label: '英雄转换' }),
          },
        ),
        imgTipWish: redDot({ x: 246, y: 10 }),
        btnClose: roundButton('btn_close.png', { x: 700, y: 28 }),
      },
    ),
    // Over the lands of the pages.
    headBar: headBar(),
  },
  wholeScreen,
  hidesBar,
) {}
