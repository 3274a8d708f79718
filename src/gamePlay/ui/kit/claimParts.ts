import { bar, box, custom, image, label, list, type Props } from '#engine';
import type { ClaimCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/runtime/ClaimCell';
import { rewardCell } from './cells';
import { claimButton, inRow, redDot } from './frames';
import { skins } from './skins';
import { fontSize, outlined, textColor } from './theme';

// Rewards that the player earns and then takes.

/** A row: rewards on the left, the button on the right, and between them what is to do. */
export const claimRow = (place: Props<ClaimCell> = {}) =>
  custom(
    'ClaimCell',
    { width: 630, height: 132, ...place },
    {
      imgRow: image({ ...skins.row, width: 630, height: 130 }),
      listRwd: list({ x: 14, y: 12, height: 106, spaceX: 6, horizontal: true, cell: rewardCell() }),
      boxText: box(
        { y: 8, width: 200, height: 102 },
        {
          labDesc: label({
            width: 200,
            height: 56,
            valign: 'bottom',
            wordWrap: true,
            overflow: 'hidden',
            color: textColor.onPaper,
          }),
          boxProgress: box(
            { y: 66, width: 190, height: 28 },
            {
              imgProBack: image({ ...skins.barBack, width: 190, height: 28 }),
              proTask: bar({ ...skins.barJade, x: 4, y: 4, width: 182, height: 20 }),
              labProgress: label({
                ...outlined,
                y: 3,
                width: 190,
                align: 'center',
                fontSize: fontSize.small,
              }),
            },
          ),
        },
      ),
      btnGet: claimButton({ ...inRow, x: 545, y: 66 }),
      imgTip: redDot({ x: 610, y: 42 }),
      imgGet: image({ skin: 'ui/baseUI/img_got.png', x: 498, y: 44 }),
    },
  );

/** A box over the bar, which stands on it and hops while it can be opened. */
const stepBox = custom(
  'StepBox',
  { width: 66, height: 176 },
  {
    btnRwd: image({ x: 33, y: 110, width: 86, height: 90, anchorX: 0.5, anchorY: 1, input: 'on' }),
    imgTipRwd: redDot({ x: 66, y: 36 }),
    labCnt: label({ y: 142, width: 66, align: 'center', color: textColor.onPaperTitle }),
  },
);

/**
 * A bar of points with boxes over it, 176 high; it lies 108 below `y`. `StepBar` fills it, and needs
 * a `rewardBubble` in the same view.
 */
export const stepBar = (x: number, y: number, width: number) => ({
  imgProBack: image({ ...skins.barBack, x, y: y + 108, width, height: 28 }),
  proRwd: bar({ ...skins.barGold, x: x + 4, y: y + 112, width: width - 8, height: 20 }),
  listRwd: list({ y, height: 176, horizontal: true, cell: stepBox }),
});

/** What a box holds, at that height of the view; the last of its children. */
export const rewardBubble = (y: number) => ({
  imgPreview: image(
    { ...skins.bubble, y, height: 136, anchorX: 0.5, visible: false, input: 'on' },
    {
      listShowItem: list({
        x: 15,
        y: 15,
        height: 106,
        spaceX: 5,
        horizontal: true,
        cell: rewardCell(),
      }),
    },
  ),
});
