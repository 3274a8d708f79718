/*
 * Lays out a tip that stacks its blocks from top to bottom: the jewel with its two level names,
 * the attributes, an effect line, the notice of the highest level, and the costs with their
 * button. Each block is a box of its own, so a user of the view can show or hide it as a whole,
 * such as the notice in place of the costs. The y of each block is fixed here, while the attribute
 * box has no height of its own.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { costIcon } from '../kit/cells';
import { pushButton, titleBar } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { fontSize, textColor } from '../kit/theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Width between the tip margins; the attribute list and its cells both take it, so a cell fills
 * the list from side to side.
 */
const listWidth = tipWidth - 2 * tipMargin;

/** So far the names of both levels stand from the middle. */
export const nameOffset = 130;

/**
 * Shared by both names, which differ by the sign of nameOffset. With 220 of width around -130 and
 * 130 they reach from -240 to -20 and from 20 to 240, which leaves 40 in the middle for the arrow.
 * The const assertion keeps 'center' a literal type when this is spread.
 */
const name = { y: 186, width: 220, style: { align: 'center' } } as const;

/** Raises the level of a jewel. */
export class yibaoUI extends view(
  'yibao',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 220 },
      {
        imgTitleBar: titleBar('异宝强化'),
        boxItem: custom(
          'IconGridNameCellL',
          { x: (tipWidth - 106) / 2, y: 66, width: 106, height: 106, input: 'off' },
          { ctn: box({ width: 106, height: 106 }) },
        ),
        htmlName1: rich({ ...name, centerX: -nameOffset }),
        imgArrow: image({ skin: 'ui/baseUI/arrow_right.png', centerX: 0, y: 180 }),
        htmlName2: rich({ ...name, centerX: nameOffset }),
      },
    ),
    boxAttr: box(
      { y: 230, width: tipWidth },
      { listAttrs: list({ x: tipMargin, y: 6, width: listWidth, cell: attributeCell(listWidth) }) },
    ),
    boxDesc: box(
      { y: 340, width: tipWidth, height: 44 },
      { htmlEff: rich({ x: tipMargin, y: 6 }) },
    ),
    boxFull: box(
      { y: 390, width: tipWidth, height: 40 },
      {
        labFull: label({
          centerX: 0,
          y: 4,
          text: '已达最高等级',
          fontSize: fontSize.large,
          color: textColor.good,
        }),
      },
    ),
    boxCost: box(
      { y: 440, width: tipWidth, height: 240 },
      {
        listCost: list({ centerX: 0, y: 6, width: 106, height: 140, spaceX: 20, cell: costIcon() }),
        btnIntens: pushButton('强 化', 'orange', { x: tipWidth / 2, y: 196 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
