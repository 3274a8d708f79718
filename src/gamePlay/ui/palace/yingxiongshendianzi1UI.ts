import { bar, box, custom, each, image, label, list, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { pushButton, redDot, roundButton, smallButton } from '../kit/frames';
import { campTabs, heroCard } from '../kit/heroCards';
import { attributeCell, poolCell, starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { palacePage } from './palacePage';

/** A hero that can be made, and how much of what it takes is there. */
const recipe = custom(
  'CardUpGrid',
  { width: 128, height: 184, input: 'on' },
  {
    boxHero: custom('FlatCardGrid', { width: 128, height: 158 }, heroCard),
    imgProg: image({ ...skins.barBack, x: 6, y: 158, width: 116, height: 24 }),
    prog: bar({ ...skins.barJade, x: 9, y: 161, width: 110, height: 18 }),
    num: label({
      x: 6,
      y: 160,
      width: 116,
      align: 'center',
      fontSize: fontSize.small,
      ...outlined,
    }),
    tip1: redDot({ x: 118, y: 10 }),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 134, height: 164 }),
  },
);

/** Heroes get their next star for others: a page of the palace. */
export class yingxiongshendianzi1UI extends view(
  'yingxiongshendianzi1',
  {
    tabBelong: campTabs({ x: 12, y: 10 }),
    boxTips: box(
      { x: 12, y: 10, input: 'off' },
      each(['tip0', 'tip1', 'tip2', 'tip3', 'tip4', 'tip5', 'tip6'], (index) =>
        redDot({ x: index * 91 + 76, y: 12 }),
      ),
    ),
    btnTip: roundButton('btn_help.png', { x: 668, y: 52 }),
    boxDetail: box(
      { x: 12, y: 106, width: 674, height: 436 },
      {
        imgArena: image({ ...skins.dark, width: 306, height: 254 }),
        imgGlow: image({
          skin: 'ui/kapai/ink_pine.png',
          x: 8,
          y: 60,
          width: 290,
          height: 180,
          alpha: 0.5,
        }),
        boxModel: box({ x: 153, y: 226, scaleX: 0.76, scaleY: 0.76, input: 'off' }),
        imgBelong: custom('EditorImg', { x: 12, y: 10, width: 48, height: 60, baseUI: true }),
        btnDetail: smallButton('详 情', 'green', {
          x: 250,
          y: 30,
          width: 96,
          height: 44,
          labelSize: 20,
        }),
        labName: label({ x: 322, y: 8, fontSize: fontSize.large, color: textColor.onPaperTitle }),
        labLev: label({ x: 560, y: 12, width: 110, align: 'right', color: textColor.onPaperSoft }),
        listStar: starRow(28, { x: 320, y: 44 }),
        listAttr: list({
          x: 318,
          y: 84,
          width: 356,
          height: 168,
          spaceY: 5,
          cell: attributeCell(356),
        }),
        imgCost: image({ ...skins.row, y: 258, width: 674, height: 178 }),
        listCardStar: list({
          x: 14,
          y: 265,
          height: 166,
          horizontal: true,
          spaceX: 8,
          cell: poolCell(),
        }),
        imgMaterial: pricePlate('imgItem', 'labItem', { x: 450, y: 284, width: 210 }),
        btnDone: pushButton('升 星', 'orange', { x: 555, y: 382 }),
      },
    ),
    labNone: label({
      y: 300,
      width: palacePage.width,
      align: 'center',
      text: '该阵营暂无可升星的英雄',
      color: textColor.onPaperSoft,
    }),
    listCard: list({
      x: 17,
      y: 552,
      width: 664,
      height: 316,
      columns: 5,
      spaceX: 6,
      spaceY: 8,
      selectEnable: true,
      cell: recipe,
    }),
  },
  palacePage,
) {}
