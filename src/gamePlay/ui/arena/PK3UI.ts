/*
 * Lays out the result of a fight: the outcome on top, both sides with head, level, name and
 * points, then the rewards and three ways out. `fighter` builds the same parts twice under
 * different names: with '' it yields `imgHead` and `labLev`, with 'Rival' `imgRivalHead` and
 * `labRivalLev`. The level plate breaks the pattern, with the suffix at its end: `imgLevelRival`.
 * `labNoRwd` lies in the area of `listRwd` and starts hidden, so whoever shows it should leave the
 * list empty.
 */
import { custom, each, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { hidesBar, inMiddle, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { path } from './arenaParts';

/**
 * The sides stand at 170 and 520, both 175 px from the middle at 345. The arrows are not part of
 * `fighter`: they are set by hand 58 px left of those lines, at 112 and 462, and have to follow if
 * a side moves.
 */
const size = { width: 690, height: 720 } as const;

/**
 * Turns a middle line into the left edge that a label needs: `middle(170, 271, 48)` gives x 146,
 * which is also where the level plate starts. `as const` keeps `align` the literal 'center'
 * instead of any string.
 */
const middle = (x: number, y: number, width = 240) =>
  ({ x: x - width / 2, y, width, align: 'center' }) as const;

/** One of the two with the points after the fight, and how they have changed. */
const fighter = <const P extends '' | 'Rival'>(who: P, x: number) => ({
  ...each([`img${who}Head` as const], () =>
    custom('RoundImg', { x: x - 56, y: 166, width: 112, height: 112 }),
  ),
  ...each([`img${who}Border` as const], () =>
    image({ x: x - 68, y: 154, width: 136, height: 136 }),
  ),
  ...each([`imgLevel${who}` as const], () =>
    image({ skin: 'ui/baseUI/di_lv3.png', x: x - 24, y: 268 }),
  ),
  ...each([`lab${who}Lev` as const], () =>
    label({ ...middle(x, 271, 48), fontSize: 17, color: textColor.white }),
  ),
  ...each([`lab${who}Name` as const], () =>
    label({ ...middle(x, 304), fontSize: fontSize.normal, color: textColor.onPaper }),
  ),
  ...each([`lab${who}Type` as const], () =>
    label({ x: x - 104, y: 347, fontSize: fontSize.small, color: textColor.onPaperSoft }),
  ),
  ...each([`lab${who}CP` as const], () =>
    label({ ...middle(x, 340), fontSize: fontSize.title, color: textColor.onPaperTitle }),
  ),
});

/** How a challenge has ended. */
export class PK3UI extends view(
  'PK3',
  {
    imgFrame: image({ ...skins.dialog, width: size.width, height: size.height }),
    imgState: image({ x: 195, y: 12, width: 300, height: 110 }),
    labTypeName: label({
      centerX: 0,
      y: 116,
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    ...fighter('', 170),
    imgVS: image({ skin: path('img_vs.png'), x: 285, y: 170 }),
    ...fighter('Rival', 520),
    imgArrow: image({ skin: 'ui/baseUI/upjiantou.png', x: 112, y: 384 }),
    labArrow: label({ x: 146, y: 386, fontSize: fontSize.normal, color: textColor.good }),
    imgRivalArrow: image({ skin: 'ui/baseUI/downjiantou.png', x: 462, y: 384 }),
    labRivalArrow: label({ x: 496, y: 386, fontSize: fontSize.normal, color: textColor.bad }),
    imgRwdGet: image(
      { ...skins.strip, centerX: 0, y: 430, width: 400, height: 40 },
      {
        labRwdGet: label({ centerX: 0, centerY: 0, text: '获得奖励', color: textColor.onLacquer }),
      },
    ),
    listRwd: list({
      centerX: 0,
      y: 480,
      width: 533,
      height: 106,
      spaceX: 8,
      horizontal: true,
      cell: itemIcon(),
    }),
    labNoRwd: label({
      centerX: 0,
      y: 500,
      text: '本场没有获得奖励',
      visible: false,
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    btnExit: pushButton('离 开', 'blue', { x: 128, y: 642, width: 170 }),
    btnStatistics: pushButton('战斗统计', 'green', { x: 345, y: 642, width: 180 }),
    btnReturnArena: pushButton('返回竞技', 'orange', { x: 562, y: 642, width: 180 }),
    labRest: label({ centerX: 0, y: 684, fontSize: fontSize.small }),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
