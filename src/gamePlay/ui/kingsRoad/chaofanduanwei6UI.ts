/*
 * Lays out the screen after a fight: the result picture, the tier with its progress, the changed
 * points, the rewards and the buttons. The box for a new tier lies over the one with the progress
 * bars, so they are meant to take turns. Points appear twice, each with an arrow and an amount
 * made by one helper; the arrow is anchored in its middle, so turning it does not move it. The x
 * values of the tier icons are exported, so that code which moves the icons can use the numbers
 * the layout uses.
 */
import { bar, box, each, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { hidesBar, pushButton, smallButton } from '../kit/frames';
import { onDark, resultGround, rewardBand } from '../kit/resultParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { tierIcon } from './kingsRoadParts';

/** Where the icons of both tiers come from, and where they go. */
export const lastLevX = 142;
/**
 * Resting x of the new tier's icon. With 48 added, half the icon's width of 96, its name is
 * centred at 460 and that of the last tier at 190. The arrow between them stands at 325, halfway,
 * so moving one icon calls for a new place for the arrow too.
 */
export const newLevX = 412;
/**
 * The layout itself places no part with this value; it matters to code that imports it. It is 25
 * less than lastLevX and 295 less than newLevX.
 */
export const iconStart = 117;

/**
 * Turns a middle into the left edge that a centred label needs: 352 with a width of 200 gives x
 * 252. That 352 is the middle of the upper bar, 116 + 472 / 2, so the points stand centred on it.
 * It is spread after the dark style, so its fields win over equal ones there, and what follows it
 * in a label wins over both.
 */
const middle = (x: number, y: number, width: number) =>
  ({ x: x - width / 2, y, width, align: 'center' }) as const;

/** By how much the points have changed, with an arrow. */
const change = <const A extends string, const L extends string>(arrow: A, text: L, x: number) => ({
  ...each([arrow], () =>
    image({
      skin: 'ui/baseUI/upjiantou.png',
      x: x - 16,
      y: 16,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
  ),
  ...each([text], () => label({ ...onDark, x: x + 6, y: 4, fontSize: fontSize.normal })),
});

/** How a fight has ended, and what it has changed. */
export class chaofanduanwei6UI extends view(
  'chaofanduanwei6',
  {
    imgAdptBg: resultGround(),
    boxResult: box(
      { width: 750, height: 960, centerY: -30 },
      {
        imgBand: rewardBand(290, 548),
        imgRst: image({ x: 25, y: 10, width: 700, height: 330 }),
        boxLev: box(
          { x: 75, y: 350, width: 600, height: 130 },
          {
            imgLev: tierIcon({ y: 14, width: 96, height: 96 }),
            labLev: label({
              ...onDark,
              x: 116,
              y: 18,
              fontSize: fontSize.large,
              color: textColor.gold,
            }),
            imgUpBack: image({ ...skins.barBack, x: 112, y: 56, width: 480, height: 30 }),
            prgUpLev: bar({ ...skins.barGold, x: 116, y: 60, width: 472, height: 22 }),
            imgDownBack: image({ ...skins.barBack, x: 112, y: 88, width: 480, height: 14 }),
            prgDownLev: bar({ ...skins.barJade, x: 116, y: 90, width: 472, height: 10 }),
            labPoints: label({ ...onDark, ...middle(352, 61, 200), fontSize: fontSize.small }),
          },
        ),
        boxUpLev: box(
          { x: 75, y: 358, width: 600, height: 140 },
          {
            imgLastLev: tierIcon({ x: lastLevX, y: 0, width: 96, height: 96 }),
            labLastLev: label({ ...onDark, ...middle(lastLevX + 48, 102, 200) }),
            imgNext: image({ skin: 'ui/baseUI/upjiantou.png', x: 325, y: 50, rotation: 90 }),
            imgNewLev: tierIcon({ x: newLevX, y: 0, width: 96, height: 96 }),
            labNewLev: label({
              ...onDark,
              ...middle(newLevX + 48, 102, 200),
              color: textColor.gold,
            }),
          },
        ),
        boxCurPoints: box(
          { x: 100, y: 500, width: 300, height: 32 },
          {
            labCurPoitns: label({ ...onDark, y: 4, text: '段位积分：99' }),
            ...change('imgPtArrow', 'labAddPoints', 216),
          },
        ),
        boxTotalPoints: box(
          { x: 410, y: 500, width: 300, height: 32 },
          {
            labTotalPoints: label({ ...onDark, y: 4, text: '精英积分：99' }),
            ...change('imgPtArrow1', 'labAddPoints1', 216),
          },
        ),
        labGot: label({
          ...onDark,
          ...middle(375, 556, 300),
          color: textColor.gold,
        }),
        listItems: list({
          centerX: 0,
          y: 594,
          height: 150,
          spaceX: 15,
          rows: 1,
          cell: itemCell({ width: 106 }),
        }),
        btnStatistics: smallButton('战 报', 'green', { x: 375, y: 822 }),
        btnBack2Sys: pushButton('返回玩法', 'blue', { x: 230, y: 916 }),
        btnConfirm: pushButton('确 定', 'orange', { x: 520, y: 916 }),
      },
    ),
  },
  { width: 750, height: 1334 },
  hidesBar,
) {}
