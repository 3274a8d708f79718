/*
 * Lays out a quiz window with a speaker asking on top and a selectable list of answers below. Each
 * answer row holds both a right and a wrong mark at the same spot, so the code that fills a row
 * has to show at most one of them.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { speaker } from './dialogParts';
import { dreamPath } from './dreamParts';

/**
 * Three answers of 76 and two gaps of 8 take 244 of the list's 250.
 */
const size = { width: 660, height: 690 } as const;

/** A question with its answers. */
export class dreamlandziUI extends view(
  'dreamlandzi',
  {
    ...windowFrame('对 话', size.width, size.height),
    ...speaker('labQuest', size.width, 'card_1404.png'),
    listAnswers: list({
      centerX: 0,
      y: 374,
      width: 580,
      height: 250,
      spaceY: 8,
      selectEnable: true,
      cell: custom(
        'FRiftAnswerCell',
        { width: 580, height: 76, input: 'on' },
        {
          imgRow: image({ ...skins.row, width: 580, height: 76 }),
          labAnswer: label({
            width: 580,
            height: 70,
            align: 'center',
            valign: 'middle',
            fontSize: fontSize.large,
            color: textColor.onPaper,
          }),
          imgRight: image({ skin: dreamPath('right.png'), x: 504, y: 8 }),
          imgWrong: image({ skin: dreamPath('wrong.png'), x: 504, y: 8 }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
