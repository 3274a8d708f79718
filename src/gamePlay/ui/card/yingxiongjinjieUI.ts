/*
 * Builds the window for a hero's next tier: attribute rows, the skill that the tier brings, two
 * costs and the button. boxSkill with its ground and the note imgNul take the same area from y 374
 * to 500, so they stand for two cases and would overlap if shown together.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skillCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Leaves 36 on both sides of a row, 36 + 588 + 36 = 660, and centres the button.
 */
const size = { width: 660, height: 830 } as const;

/**
 * Sets the size of an attribute row and the width of the grounds below. The first list is exactly
 * one row high; the second, at 190, holds four rows with gaps of 6, which take 186.
 */
const row = { width: 588, height: 42 } as const;

/**
 * Spread first in each label, so that a label can replace the colour, as name and next do.
 */
const text = { y: 9, fontSize: fontSize.normal, color: textColor.onPaper } as const;

/**
 * One attribute with its value now and after the rise. The old value is aligned to the right and
 * ends at 300, the arrow runs from 344 to 368 and the new value starts at 412, so the gap is 44 on
 * both sides whatever the length of the numbers.
 */
const rise = box(row, {
  imgRow: image({ ...skins.attribute, ...row }),
  icon: image({ x: 16, y: 5, width: 32, height: 32 }),
  name: label({ ...text, x: 58, color: textColor.onPaperSoft }),
  now: label({ ...text, x: 190, width: 110, align: 'right' }),
  imgArrow: image({ skin: 'ui/baseUI/arrow_right.png', x: 344, y: 8, width: 24, height: 26 }),
  next: label({ ...text, x: 412, color: textColor.good }),
});

/**
 * Takes y from the caller, since both headings lie directly in the window and not in boxes of
 * their own.
 */
const title = (words: string, y: number) =>
  label({ centerX: 0, y, text: words, fontSize: fontSize.normal, color: textColor.onPaperSoft });

/** The next tier of a hero. */
export class yingxiongjinjieUI extends view(
  'yingxiongjinjie',
  {
    ...windowFrame('英雄进阶', size.width, size.height),
    listAttr1: list({ x: 36, y: 80, width: row.width, height: row.height, cell: rise }),
    listAttr2: list({ x: 36, y: 130, width: row.width, height: 190, spaceY: 6, cell: rise }),
    labSkill: title('激活技能', 344),
    imgSkill: image({ ...skins.row, x: 36, y: 374, width: row.width, height: 126 }),
    boxSkill: skillCell({ x: 277, y: 386 }),
    imgNul: box(
      { x: 36, y: 374, width: row.width, height: 126 },
      {
        labNul: label({
          centerX: 0,
          centerY: 0,
          text: '本阶没有新技能',
          color: textColor.onPaperSoft,
          fontSize: fontSize.normal,
        }),
      },
    ),
    labCosts: title('进阶消耗', 518),
    imgCosts: image({ ...skins.row, x: 36, y: 550, width: row.width, height: 130 }),
    imgCost1: custom('EditorImg', { x: 76, y: 580, width: 68, height: 68, input: 'on' }),
    htmlCost1: rich({ x: 156, y: 602, width: 170 }),
    imgCost2: custom('EditorImg', { x: 346, y: 580, width: 68, height: 68, input: 'on' }),
    htmlCost2: rich({ x: 426, y: 602, width: 180 }),
    btnUp: pushButton('进 阶', 'orange', { x: size.width / 2, y: 746 }),
  },
  inMiddle(size.width, size.height),
) {}
