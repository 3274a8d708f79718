/*
 * Lays out the window of one star task: the task at the top, what the star brings in the middle,
 * and the cost with the button below. The gains stand in a vbox of two hboxes, so that values of
 * different length stay centred under each other. btnSure and labDone share the foot of the
 * window, one for a task still to be finished and one for a finished task.
 */
import { box, custom, hbox, image, label, list, rich, vbox, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { poolCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Only the window, its centring and btnSure follow this size. The reward strip is written out as
 * 588, which is 660 less 36 at either side, and has to be changed along with the width.
 */
const size = { width: 660, height: 760 } as const;

/**
 * For the level cap as it is now, next to the new one in the risen style.
 */
const text = { fontSize: fontSize.normal, color: textColor.onPaper } as const;
/**
 * For captions. It is spread first in each label, so the place and text written after it are kept.
 */
const title = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
/**
 * For what is gained or done: the new level cap, the attribute gain and the note of completion.
 */
const risen = { fontSize: fontSize.normal, color: textColor.good } as const;

/** A task on the way of a hero to its next star. */
export class shengxingrenwuUI extends view(
  'shengxingrenwu',
  {
    ...windowFrame('升星任务', size.width, size.height),
    imgGround: image({ ...skins.slot, x: 48, y: 76, width: 106, height: 106 }),
    imgItem: custom('EditorImg', { x: 55, y: 83, width: 92, height: 92 }),
    labTitle: label({
      x: 178,
      y: 86,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    labTip: label({ ...title, x: 178, y: 132 }),
    imgReward: image({ ...skins.row, x: 36, y: 204, width: 588, height: 104 }),
    boxReward: box(
      { x: 36, y: 204, width: 588, height: 104 },
      {
        boxRises: vbox(
          { centerX: 0, centerY: 0, space: 14 },
          {
            boxLevels: hbox(
              { centerX: 0, height: 26, space: 12, valign: 'middle' },
              {
                labLevels: label({ ...title, text: '等级上限' }),
                labLev1: label(text),
                imgLevels: image({ skin: 'ui/baseUI/arrow_right.png', width: 24, height: 26 }),
                labLev2: label(risen),
              },
            ),
            boxAttrs: hbox(
              { centerX: 0, y: 40, space: 12 },
              { labRises: label({ ...title, text: '升星后' }), labUpAttr: label(risen) },
            ),
          },
        ),
      },
    ),
    labCosts: label({ ...title, centerX: 0, y: 328, text: '需要材料' }),
    listCost: list({
      centerX: 0,
      y: 366,
      height: 166,
      horizontal: true,
      spaceX: 20,
      cell: poolCell(),
    }),
    boxSecond: box(
      { centerX: 0, y: 556, width: 200, height: 56 },
      {
        imgCostRes: custom('EditorImg', { width: 52, height: 52, input: 'on' }),
        htmlCost: rich({ x: 64, y: 12, width: 160, style: { bold: true } }),
      },
    ),
    btnSure: pushButton('完 成', 'orange', { x: size.width / 2, y: 674 }),
    labDone: label({ ...risen, centerX: 0, y: 660, text: '任务已完成' }),
  },
  inMiddle(size.width, size.height),
) {}
