/*
 * Lays out a full page with a window of six tabs, a banner with a time text and a list of
 * difficulties. The tabs share the one banner and the one list, so both have to be filled anew for
 * the chosen tab. The red dots are not children of the tabs but lie beside them in the window, and
 * get their places from the same two constants.
 */
import { box, custom, each, image, label, list, rich, tab, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  helpButton,
  hidesBar,
  pageGround,
  redDot,
  smallButton,
  tabButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Six tabs take 672. A dot sits 12 left of its tab's right edge: for index 0 that is 38 + 112 - 12
 * = 138, for index 5 it is 698.
 */
const tabWidth = 112;
const tabLeft = 38;

/**
 * The rewards are scaled by 0.9, so their 106 become about 95 and fit in the row's 126. reqCP is
 * centred on 452 + 108 = 560, right under the button at 560, and diff is written across the
 * picture diffLab.
 */
const difficulty = custom(
  'DailyInsBox',
  { width: 676, height: 128 },
  {
    imgRow: image({ ...skins.row, width: 676, height: 126 }),
    diffLab: image({ x: 12, y: 30, width: 122, height: 62 }),
    diff: label({
      x: 12,
      y: 46,
      width: 122,
      align: 'center',
      fontSize: fontSize.large,
      ...outlined,
    }),
    listRwd: list({
      x: 150,
      y: 15,
      height: 106,
      scaleX: 0.9,
      scaleY: 0.9,
      spaceX: 8,
      horizontal: true,
      cell: rewardCell(),
    }),
    reqCP: label({
      x: 452,
      y: 92,
      width: 216,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.bad,
    }),
    btnChlg: smallButton('挑战', 'yellow', { x: 560, y: 56 }),
    commend: image({ skin: 'ui/richangfuben/commend.png', x: 4, y: -2, width: 64, height: 34 }),
  },
);

/** The daily instances. */
export class fuben1UI extends view(
  'fuben1',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('日常副本', 750, 1030),
        btnIntro: helpButton(),
        tabIns: tab(
          { x: tabLeft, y: 70 },
          each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5'], (index) =>
            tabButton({ x: index * tabWidth, width: tabWidth }),
          ),
        ),
        ...each(['ball0', 'ball1', 'ball2', 'ball3', 'ball4', 'ball5'], (index) =>
          redDot({ x: tabLeft + (index + 1) * tabWidth - 12, y: 80 }),
        ),
        imgBg: image({ x: 33, y: 126, width: 684, height: 214 }),
        imgTime: image({ ...skins.strip, x: 50, y: 290, width: 320, height: 40 }),
        htmlTime: rich({ x: 50, y: 298, width: 320, style: { align: 'center' } }),
        listIns: list({ x: 37, y: 350, width: 676, height: 646, spaceY: 6, cell: difficulty }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
