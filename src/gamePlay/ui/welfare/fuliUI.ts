/*
 * Lays out a window with a row of four tabs of its own, the list of event tabs, and the room below
 * for a page. `boxContent` and `boxAct` are empty boxes of the same place and size, to be filled
 * at run time. Both take `pageSize`, the size that the pages of this folder give their views, so a
 * page fits without being scaled.
 */
import { box, button, custom, each, image, view } from '#engine';
import { eventTabList } from '../kit/eventTabs';
import { hidesBar, pageGround, redDot, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { pageSize } from './pageSize';

/**
 * Side of a tab; the x of the tabs is reckoned from it too.
 */
const tabSize = 116;

/** A plaque with its sign, as those of events. */
const pageTab = <const D extends string = never>(picture: string, x: number, ...dots: D[]) =>
  button(
    { x, width: tabSize, height: tabSize, input: 'on' },
    {
      icon: image({ skin: `ui/fuli/${picture}.png`, x: 2, y: 2 }),
      selectBox: image({ ...skins.selected, width: tabSize, height: tabSize, visible: false }),
      ...each(dots, () => redDot({ x: 104, y: 14 })),
    },
  );

/**
 * Gap between tabs, given to `TabNav` and also used in the x of each tab: 0, 122, 244 and 366.
 * Both uses must stay equal.
 */
const space = 6;

/** The window of the daily gifts; its own pages have their tabs before those of events. */
export class fuliUI extends view(
  'fuli',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('福 利', 750, 1030),
        tabWelfare: custom(
          'TabNav',
          { x: 36, y: 72, space, checkWithTag: true },
          {
            btnSignin: pageTab('tab_sign', 0, 'imgTipSign'),
            btnMonth: pageTab('tab_month', tabSize + space, 'imgTipMonth'),
            btnLeap: pageTab('tab_leap', 2 * (tabSize + space), 'imgTipLeap'),
            btnCode: pageTab('tab_code', 3 * (tabSize + space)),
          },
        ),
        listTab: eventTabList,
        boxContent: box({ x: 36, y: 200, ...pageSize, passThrough: true }),
        boxAct: box({ x: 36, y: 200, ...pageSize, passThrough: true }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
