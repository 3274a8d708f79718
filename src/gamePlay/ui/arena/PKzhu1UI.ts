/*
 * Lays out the frame around the arena pages: tabs on top, an empty `boxStage` for the page of the
 * chosen tab, and four picture buttons below. The stage ends at 50 + 780 = 830, above the buttons
 * at 872.
 */
import { box, each, image, tab, view } from '#engine';
import { redDot, tabButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { contest, namedButton, page } from './arenaParts';

/**
 * Order follows `item0` to `item3`.
 */
const pages = ['挑 战', '排 行', '每日奖励', '赛季奖励'];
/**
 * Includes a gap of 4 px; the last tab ends at 4 + 3 * 172 + 168 = 688, inside 700.
 */
const tabWidth = 172;

/** The arena: its pages, and the ways to podium, line-up, fights and shop. */
export class PKzhu1UI extends view(
  'PKzhu1',
  {
    imgPage: image({ ...skins.paper, y: 50, width: page.width, height: page.height }),
    tabArena: tab(
      { x: 4 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({ label: pages[index], x: index * tabWidth, width: tabWidth - 4 }),
      ),
    ),
    boxStage: box({ y: 50, ...page, passThrough: true }),
    btnWorship: namedButton('btn_worship.png', '膜 拜', 110, 872),
    btnDef: namedButton('btn_def.png', '阵 容', 270, 872),
    btnRecord: namedButton('btn_record.png', '战 报', 430, 872),
    btnShop: namedButton('btn_shop.png', '商 店', 590, 872),
    imgTipRecord: redDot({ x: 464, y: 846 }),
  },
  contest,
) {}
