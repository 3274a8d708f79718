/*
 * Lays out the season pass: two tabs, a banner with score, time left and two buttons, and a list
 * with one row for each score step. The column heads stand outside the list, so their places have
 * to follow those inside the row template. In a row the progress bar is turned by 90 degrees; its
 * back is as long as the row is high, 136, and the list sets no gap, so the bars of neighbouring
 * rows meet in one line.
 */
import { bar, custom, each, image, label, list, rich, tab, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  claimButton,
  hidesBar,
  inMiddle,
  inRow,
  pushButton,
  redDot,
  roundButton,
  tabButton,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The extension belongs to the name: `path('paid.png')` gives `ui/zhanling/paid.png`.
 */
const path = (name: string) => `ui/zhanling/${name}`;

/**
 * Passed to the frame and to the centring, which must agree on it.
 */
const size = { width: 710, height: 1080 } as const;

/**
 * Matched by index to `item0` and `item1` of the tab group, and to the dots made with `tabDot(0)`
 * and `tabDot(1)`. A further tab needs an entry in each of these places.
 */
const tabs = ['日常战令', '远征战令'];
/**
 * The tab buttons are 208 wide, so this step leaves a gap of 8 between them.
 */
const tabStep = 216;
/**
 * The group's own left edge. The buttons inside it count from 0, while the dots lie outside and
 * have to add it.
 */
const tabLeft = 60;

/**
 * Puts the dot near the right end of its tab: index 0 gives 60 + 216 - 24 = 252, index 1 gives
 * 468. The first tab ends at 60 + 208 = 268.
 */
const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 24, y: 80 });

/** The score on the left, then the free reward and those of the pass. */
const rewardBox = custom(
  'RewardBox',
  { width: 630, height: 136 },
  {
    imgRow: image({ ...skins.row, x: 82, y: 2, width: 548, height: 132 }),
    imgPaid: image({
      skin: path('paid.png'),
      x: 212,
      y: 8,
      width: 256,
      height: 116,
      sizeGrid: '20,20,20,20',
    }),
    imgPro: image({ ...skins.barBack, x: 52, width: 136, height: 24, rotation: 90 }),
    proVal: bar({ ...skins.barGold, x: 49, y: 3, width: 130, height: 18, rotation: 90 }),
    imgPoint: image({ skin: path('point.png'), x: 4, y: 40 }),
    labPro: label({
      x: 4,
      y: 55,
      width: 72,
      align: 'center',
      fontSize: fontSize.small,
      ...outlined,
    }),
    ctn: rewardCell({ x: 96, y: 14 }),
    rwd: list({
      x: 226,
      y: 14,
      width: 230,
      height: 106,
      spaceX: 10,
      horizontal: true,
      cell: rewardCell(),
    }),
    btnGet: claimButton({ ...inRow, x: 546, y: 68 }),
    tip: redDot({ x: 610, y: 44 }),
  },
);

/**
 * Here x is counted from the window, not from the row, so it includes the list's own 40. The score
 * label at x 4 in the row gets its head at 44, and the free reward at 96 gets 136. The head of the
 * pass is centred at 256 + 125 = 381, as is the reward list: 40 + 226 + 115.
 */
const head = (text: string, x: number, width: number) =>
  label({
    text,
    x,
    y: 336,
    width,
    align: 'center',
    fontSize: fontSize.small,
    color: textColor.onPaperTitle,
  });

/** The season pass with its two tracks. */
export class zhanlingUI extends view(
  'zhanling',
  {
    ...windowFrame('战 令', size.width, size.height),
    tabReward: tab(
      { x: tabLeft, y: 70 },
      each(['item0', 'item1'], (index) =>
        tabButton({ ...skins.tabWide, width: 208, x: index * tabStep, label: tabs[index] }),
      ),
    ),
    imgTipDaily: tabDot(0),
    imgTipWar: tabDot(1),
    btnIntro: roundButton('btn_help.png', { x: 622, y: 98 }),
    imgPage: image({ ...skins.paper, x: 28, y: 124, width: 654, height: 916 }),
    imgBanner: image(
      { skin: path('banner.png'), x: 36, y: 132 },
      {
        labScoreName: label({ x: 196, y: 26, ...outlined }),
        labScore: label({ x: 196, y: 56, fontSize: 40, ...outlined, color: textColor.gold }),
        // The green and the red of the time are hard to read on the picture.
        imgTime: image(
          { ...skins.coinPlate, x: 186, y: 106, width: 240, height: 36 },
          {
            labTimeHead: label({
              x: 16,
              centerY: 0,
              text: '剩余时间',
              fontSize: fontSize.small,
              color: textColor.onLacquer,
            }),
            labTime: label({ x: 100, centerY: 0, fontSize: fontSize.small }),
          },
        ),
        btnGo: pushButton('赚积分', 'green', {
          x: 540,
          y: 52,
          width: 160,
          height: 58,
          labelSize: 24,
        }),
        btnAct: pushButton('激活战令', 'orange', {
          x: 540,
          y: 118,
          width: 160,
          height: 58,
          labelSize: 24,
        }),
      },
    ),
    htmlDesc: rich({ x: 56, y: 298, width: 600, style: { align: 'center' } }),
    labHeadScore: head('积分', 44, 72),
    labHeadFree: head('免费', 136, 106),
    labHeadPaid: head('战令', 256, 250),
    listTask: list({ x: 40, y: 364, width: 630, height: 664, cell: rewardBox }),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
