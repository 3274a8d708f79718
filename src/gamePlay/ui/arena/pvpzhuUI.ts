import { box, custom, view } from '#engine';
import { hidesBar, pageGround, redDot, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { contest } from './arenaParts';

/** The contests between players, each a page of its own. */
export class pvpzhuUI extends view(
  'pvpzhu',
  {
    imgAdptBg: pageGround('bg_arena.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1090, centerY: 0, passThrough: true },
      {
        ...windowFrame('竞 技', 750, 1090),
        tabPvp: custom(
          'TabNav',
          { x: 30, y: 66 },
          {
            btnArena: tabButton({ label: '竞技场', width: 170 }),
            btnChapion: tabButton({ label: '冠军赛', x: 174, width: 170 }),
          },
        ),
        imgTipArena: redDot({ x: 192, y: 76 }),
        boxContain: box({ x: 25, y: 120, ...contest, passThrough: true }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
