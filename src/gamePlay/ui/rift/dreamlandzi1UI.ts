/*
 * Lays out an event window in which a speaker describes what happens and a selectable list below
 * offers the actions. Each row carries its text and a separate box with a cost icon and amount,
 * which can be shown or hidden as one.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { speaker } from './dialogParts';

/**
 * Three rows of 92 and two gaps of 8 take 292 of the list's 300, which ends at y 674 in this
 * height of 740.
 */
const size = { width: 660, height: 740 } as const;

/** An encounter with somebody. */
export class dreamlandzi1UI extends view(
  'dreamlandzi1',
  {
    ...windowFrame('神秘事件', size.width, size.height),
    ...speaker('labQuest', size.width),
    listAction: list({
      centerX: 0,
      y: 374,
      width: 580,
      height: 300,
      spaceY: 8,
      selectEnable: true,
      cell: custom(
        'FRiftMythEventCell',
        { width: 580, height: 92, input: 'on' },
        {
          imgRow: image({ ...skins.row, width: 580, height: 92 }),
          labContent: label({
            width: 580,
            align: 'center',
            fontSize: fontSize.large,
            color: textColor.onPaper,
          }),
          boxCost: box(
            { x: 190, y: 50, width: 240, height: 30 },
            {
              imgCost: custom('EditorImg', { y: -3, width: 32, height: 32 }),
              labCost: label({ x: 40, y: 3, fontSize: 20, color: textColor.onPaperTitle }),
            },
          ),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
