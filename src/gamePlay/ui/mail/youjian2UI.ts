/*
 * Shows one letter: title, times and writer, the text on a sheet, and the rewards with their
 * button. The title may wrap to several lines, and the layout gives no y to the times, the sheet
 * and the text below it. They have to be placed once the title is set, and the sheet and the text
 * panel need a height as well. The rewards are fixed at 534, which bounds the room for the text.
 */
import { box, hbox, image, label, list, panel, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 620, height: 800 } as const;

/**
 * Passed as it is where a label needs nothing more, and spread where a text or an x is added.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/** One letter. */
export class youjian2UI extends view(
  'youjian2',
  {
    ...windowFrame('信 件', size.width, size.height),
    imgMail: image({ x: 46, y: 76, width: 64, height: 64 }),
    labTitle: label({
      x: 122,
      y: 82,
      width: 448,
      wordWrap: true,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    boxTimes: box(
      { x: 132, width: 438, height: 24 },
      {
        labTime: label(soft),
        labWriter: label({ ...soft, x: 94 }),
        boxExpire: hbox(
          { right: 0, height: 24, space: 6 },
          { labLeft: label({ ...soft, text: '剩余' }), labExpire: label(soft) },
        ),
      },
    ),
    imgSheet: image({ ...skins.paper, x: 36, width: 548 }),
    pDesc: panel(
      { x: 56, width: 508 },
      { htmlDesc: rich({ width: 500, style: { leading: 10, fontSize: 24, color: '#87655e' } }) },
    ),
    boxRwd: box(
      { x: 36, y: 534, width: 548, height: 146 },
      {
        imgRwd: image({ ...skins.inset, width: 548, height: 146 }),
        listRwd: list({
          centerX: 0,
          y: 20,
          width: 494,
          height: 106,
          horizontal: true,
          spaceX: 8,
          cell: rewardCell(),
        }),
      },
    ),
    btnGet: claimButton({ x: size.width / 2, y: 732 }),
  },
  inMiddle(size.width, size.height),
) {}
