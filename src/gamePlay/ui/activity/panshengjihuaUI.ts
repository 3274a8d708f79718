import { box, view } from '#engine';
import { pageGround, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { eventTime } from './frameParts';
import { planSize } from './panshengjihua1UI';

/** The climbing plan. */
export class panshengjihuaUI extends view(
  'panshengjihua',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('冲榜计划', 750, 1030, 'btnReturn'),
        boxContent: box({ x: 36, y: 64, ...planSize }),
        labTime: eventTime(76),
      },
    ),
  },
  wholeScreen,
) {}
