/*
 * Lays out the full-screen recharge window: four tabs above an empty box that takes the page of
 * the chosen tab. Paper and box share place and size through rechargePage, the same size the page
 * views use.
 */
import { box, custom, each, image, view } from '#engine';
import { hidesBar, pageGround, redDot, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { rechargePage } from './rechargeParts';

/**
 * Matched by index with the button names in tabRecharge, so both lists must keep one order.
 */
const tabs = ['元 宝', 'VIP礼包', '每日精选', '特权商店'];
const tabStep = 166;
const tabLeft = 41;

/**
 * Sits 12 left of where the next tab begins: index 0 gives 41 + 166 - 12 = 195.
 */
const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 12, y: 78 });

/** Everything that is sold for money, by tabs. */
export class chongzhiUI extends view(
  'chongzhi',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('充 值', 750, 1030),
        tabRecharge: custom(
          'TabNav',
          { x: tabLeft, y: 70 },
          each(['btnYb', 'btnVipGift', 'btnChoice', 'btnMall'], (index) =>
            tabButton({ x: index * tabStep, width: tabStep - 4, label: tabs[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, ...rechargePage }),
        imgTipYb: tabDot(0),
        imgTipVip: tabDot(1),
        imgTipChoice: tabDot(2),
        boxRecharge: box({ x: 26, y: 124, ...rechargePage, passThrough: true }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
