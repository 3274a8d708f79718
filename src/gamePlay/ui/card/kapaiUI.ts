import { box, custom, image, view } from '#engine';
import { pageGround, redDot, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';

/** The window of the heroes: its pages stand in the box, by tabs. */
export class kapaiUI extends view(
  'kapai',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('英 雄', 750, 1030),
        tabCardFunc: custom(
          'TabNav',
          { x: 41, y: 70 },
          { item0: tabButton({ label: '英 雄' }), item1: tabButton({ label: '图 鉴', x: 134 }) },
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, width: 698, height: 876 }),
        imgTipCard: redDot({ x: 162, y: 78 }),
        imgTipLibra: redDot({ x: 296, y: 78 }),
        boxContent: box({ x: 26, y: 124, width: 698, height: 876, passThrough: true }),
      },
    ),
  },
  wholeScreen,
) {}
