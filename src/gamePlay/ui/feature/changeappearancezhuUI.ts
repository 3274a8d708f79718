/*
 * Frames the appearance pages with a row of tabs; the paper and the content box over it take the
 * same place and the size that the pages themselves use.
 */
import { box, custom, each, image, view } from '#engine';
import { inMiddle, redDot, tabButton, windowFrame } from '../kit/frames';
import { lookPage } from '../kit/lookParts';
import { skins } from '../kit/skins';

/**
 * Read by both the frame and the centring.
 */
const size = { width: 720, height: 1040 } as const;

/**
 * Matched to item0 to item3 by index.
 */
const tabs = ['头 像', '头像框', '形 象', '称 号'];
/**
 * Distance from one tab to the next, also used to place the red dot at the end of the fourth: 38 +
 * 4 * 134 - 12 = 562.
 */
const tabStep = 134;
/**
 * Shared by the tab row and that dot, so they move together.
 */
const tabLeft = 38;

/** The window in which players choose how others see them; its pages stand in the box, by tabs. */
export class changeappearancezhuUI extends view(
  'changeappearancezhu',
  {
    ...windowFrame('外 观', size.width, size.height),
    tabFeature: custom(
      'TabNav',
      { x: tabLeft, y: 74 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({ x: index * tabStep, label: tabs[index] }),
      ),
    ),
    imgTipTitle: redDot({ x: tabLeft + 4 * tabStep - 12, y: 82 }),
    imgPage: image({ ...skins.paper, x: 28, y: 128, ...lookPage }),
    boxContent: box({ x: 28, y: 128, ...lookPage, passThrough: true }),
  },
  inMiddle(size.width, size.height),
) {}
