/*
 * Lays out the message shown after a relic is strengthened: its name, the old and the new level,
 * and a list of attributes with their old and new values. The head and the rows repeat the same x
 * positions, so that levels and values line up in columns.
 */
import { box, image, label, list, view } from '#engine';
import { inMiddle, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Used for the dialog, its sections, the rows and the centring alike. Below a head of 150, four
 * rows of 38 come to 302 of the dialog's 320.
 */
const width = 520;

/**
 * Sits between the old value, which ends at 290, and the new one, which starts at 350. Callers
 * pass a y 2 less than that of the text beside it.
 */
const arrow = (x: number, y: number) =>
  image({ skin: 'ui/baseUI/arrow_right.png', x, y, width: 24, height: 26 });

/** What a relic has gained by another level. */
export class shenqishengjiUI extends view(
  'shenqishengji',
  {
    backGround: image({ ...skins.dialog, width, height: 320 }),
    backGroundTop: box({ width, passThrough: true }, { imgTitleBar: titleBar('强化成功') }),
    boxHead: box(
      { width, height: 150 },
      {
        labName: label({
          y: 70,
          width,
          align: 'center',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        labTitle1: label({ x: 60, y: 114, text: '神器等级', color: textColor.onPaperSoft }),
        labLev1: label({ x: 200, y: 114, width: 90, align: 'center', color: textColor.onPaper }),
        imgArrow: arrow(306, 112),
        labLev2: label({ x: 350, y: 114, width: 100, align: 'center', color: textColor.good }),
      },
    ),
    listAttrs: list({
      width,
      columns: 1,
      cell: box(
        { width, height: 38 },
        {
          name: label({ x: 60, y: 6, color: textColor.onPaperSoft }),
          from: label({ x: 200, y: 6, width: 90, align: 'center', color: textColor.onPaper }),
          imgArrow: arrow(306, 4),
          to: label({ x: 350, y: 6, width: 100, align: 'center', color: textColor.good }),
        },
      ),
    }),
  },
  inMiddle(width, 320),
) {}
