/*
 * Frames the championship: tabs on top, an empty box for the current page, and three signs below.
 * boxContain has the size of page, the same one the views of the pages are declared with, so a
 * page fits without scaling.
 */
import { box, custom, each, image, view } from '#engine';
import { hidesBar, tabButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { contest, page, signButton } from './chapionParts';

/**
 * Picked by index for item0 to item3, so the order here is the order of the tabs.
 */
const pages = ['我的赛程', '竞 猜', '对 阵', '积 分'];
/**
 * Step from tab to tab; each is 4 narrower, which leaves the gap.
 */
const tabWidth = 172;

/** The championship: its pages, and the ways to rules, rewards and shop. */
export class chapionshipUI extends view(
  'chapionship',
  {
    imgPage: image({ ...skins.paper, y: 50, width: page.width, height: page.height }),
    tabType: custom(
      'TabNav',
      { x: 4 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({ label: pages[index], x: index * tabWidth, width: tabWidth - 4 }),
      ),
    ),
    boxContain: box({ y: 50, ...page, passThrough: true }),
    btnIntro: signButton('btn_rule.png', '规 则', { x: 170, y: 872 }),
    btnRwd: signButton('btn_rwd.png', '奖 励', { x: 350, y: 872 }),
    btnShop: signButton('btn_shop.png', '商 店', { x: 530, y: 872 }),
  },
  contest,
  hidesBar,
) {}
