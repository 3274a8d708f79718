/*
 * Builds the reward screen of a won battle, with the reward list centred both ways in its box. The
 * instance name and the relic text share the line at y 394, so showing both at once would print
 * one over the other. The done button stands in the middle and the next button to its right.
 */
import { box, label, list, rich, view } from '#engine';
import { itemCell } from '../kit/cells';
import { hidesBar, pushButton, smallButton } from '../kit/frames';
import { onDark, rays, resultGround, rewardBand, verdict } from '../kit/resultParts';

/**
 * Used by both texts on that line; their boxes differ in width but have the same middle, 374.5.
 */
const centred = { align: 'center', valign: 'middle' } as const;

/** The rewards of a won battle. A tap beside the buttons closes it. */
export class jiesuan3UI extends view(
  'jiesuan3',
  {
    imgAdptBg: resultGround(),
    boxResult: box(
      { width: 750, height: 920, centerY: -30 },
      {
        imgEff: rays(170),
        imgTitle: verdict('victory', { y: 170 }),
        imgBand: rewardBand(318, 540),
        htmlInsName: rich({ x: 167, y: 394, width: 415, height: 29, style: centred }),
        labRelic: rich({ x: 223, y: 394, width: 303, height: 30, style: centred }),
        boxItems: box(
          { y: 428, width: 750, height: 292 },
          {
            listRwd: list({
              centerX: 0,
              centerY: 0,
              spaceX: 12,
              cell: itemCell({ width: 106, height: 146 }),
            }),
          },
        ),
        btnStatistics: smallButton('战 报', 'green', { x: 375, y: 750 }),
        btnDone: pushButton('确 定', 'red', { x: 375, y: 856 }),
        btnNext: pushButton('下一层', 'orange', { x: 543, y: 856 }),
        labTime: label({ ...onDark, centerX: 0, y: 904, fontSize: 20 }),
      },
    ),
  },
  { width: 750, height: 1334 },
  hidesBar,
) {}
