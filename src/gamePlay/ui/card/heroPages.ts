/*
 * Builds the main page of a hero from top to bottom: power, attributes, skills beside the
 * equipment buttons, and the strip for the next level. The caller's place is spread last, so it
 * can also replace the page size. Several parts share one spot as alternatives: btnLevUp and
 * btnQuaUp with their dots, and boxUp and labFull on the coin plate. The mask has the same place
 * and size as boxOper and comes after it, so it covers the strip when shown.
 */
import { type Box, box, custom, each, hbox, image, label, list, type Props } from '#engine';
import { pushButton, redDot, smallButton } from '../kit/frames';
import { attributeCell, power, skillCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

// The pages of the screen of a hero.

export const pageWidth = 750;
/**
 * The lowest strip starts at 286 and is 190 high, so it ends at 476 and leaves 24 free. A taller
 * strip has to fit into that or the page must grow.
 */
export const pageHeight = 500;

/**
 * The widths of 702 on this page are pageWidth less two margins, 750 - 48, but they are written
 * out. Changing the margin alone would shift the left edges and push the right ones out of line.
 */
const margin = 24;

/** The price of a level in one currency; its parts bear the names that are given. */
const cost = <const I extends string, const N extends string>(icon: I, amount: N) =>
  box(
    { height: 40 },
    {
      ...each([icon], () => custom('EditorImg', { width: 38, height: 38 })),
      ...each([amount], () =>
        label({ x: 46, y: 6, fontSize: fontSize.large, ...outlined, color: textColor.white }),
      ),
    },
  );

/** Stands before the page of a hero that the player does not have. */
const mask = box(
  { y: 286, width: pageWidth, height: 190 },
  {
    imgMask: image({ ...skins.row, x: margin, width: 702, height: 190 }),
    labMask: label({
      centerX: 0,
      centerY: 0,
      fontSize: fontSize.large,
      color: textColor.onPaperSoft,
    }),
  },
);

/** Attributes, skills, and the next level. */
export const basePage = (place: Props<Box>) =>
  box(
    { width: pageWidth, height: pageHeight, ...place },
    {
      boxCP: power({ x: margin, y: 14 }),
      btnAttr: smallButton('详 情', 'yellow', { x: 660, y: 37 }),
      listAttrs: list({
        x: margin,
        y: 70,
        width: 702,
        height: 84,
        columns: 2,
        spaceX: 18,
        spaceY: 6,
        // The button beside it shows them all.
        marksMore: false,
        cell: attributeCell(),
      }),
      listSkill: list({
        x: margin,
        y: 168,
        height: 106,
        horizontal: true,
        spaceX: 4,
        cell: skillCell(),
      }),
      btnOper: box(
        { x: 464, y: 168, width: 280, height: 106 },
        {
          btnEquip: smallButton('一键穿戴', 'green', { x: 66, y: 50 }),
          btnDropAll: smallButton('一键卸下', 'yellow', { x: 204, y: 50 }),
        },
      ),
      boxOper: box(
        { y: 286, width: pageWidth, height: 190 },
        {
          imgOper: image({ ...skins.coinPlate, x: 165, y: 8, width: 420, height: 58 }),
          boxUp: box(
            { width: pageWidth, height: 76 },
            {
              boxCost: hbox(
                { centerX: 0, y: 18, space: 20 },
                { boxCost1: cost('imgCost1', 'labCost1'), boxCost2: cost('imgCost2', 'labCost2') },
              ),
            },
          ),
          labFull: label({
            centerX: 0,
            y: 25,
            text: '当前已达等级上限',
            fontSize: fontSize.large,
            color: textColor.onLacquer,
          }),
          btnLevUp: pushButton('升 级', 'orange', { x: 375, y: 132 }),
          btnQuaUp: pushButton('进 阶', 'green', { x: 375, y: 132 }),
          imgTipUp: redDot({ x: 462, y: 106 }),
          imgTipQua: redDot({ x: 462, y: 106 }),
        },
      ),
      operMask: mask,
    },
  );
