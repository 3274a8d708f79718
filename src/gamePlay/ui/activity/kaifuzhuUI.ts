import { box, view } from '#engine';
import { eventTabList } from '../kit/eventTabs';
import { pageGround, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { eventTime, pageSize } from './frameParts';

/** The new-server events. */
export class kaifuzhuUI extends view(
  'kaifuzhu',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('新服活动', 750, 1030),
        listTab: eventTabList,
        labTime: eventTime(),
        boxContent: box({ x: 36, y: 240, ...pageSize }),
      },
    ),
  },
  wholeScreen,
) {}
