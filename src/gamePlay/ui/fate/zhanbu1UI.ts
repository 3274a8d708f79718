/*
 * Builds the divination page: a row of diviners on top, a wheel box in the middle, a tray for what
 * was drawn, and the buttons that draw, with their cost. The tray is drawn in two layers, ten
 * fixed hollows and a list whose cells must land on them, so the numbers of both have to change
 * together. The page is 750 by 1200, the size of the box that the observatory window keeps for it.
 */
import { box, checkBox, custom, each, image, label, list, view } from '#engine';
import { fateParts } from '../kit/fateParts';
import { pushButton, redDot, roundButton, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * One diviner in the horizontal list. Five cells of 146 fill its width of 730 exactly. The head
 * and the selection picture share one place and have no skin here, so both must get one at run
 * time.
 */
const diviner = custom(
  'DivineBox',
  { width: 146, height: 166 },
  {
    head: image({ x: 4 }),
    select: image({ x: 4 }),
    arrow: image({ skin: 'ui/zhanbu/next.png', x: 126, y: 49 }),
    name: label({ y: 130, width: 136, align: 'center', fontSize: 20, ...outlined }),
  },
);

/**
 * A drawn fortune in the tray. Its size sets the grid: 5 * 132 = 660 is the width of the list, and
 * the height of 118 puts the second row at 62 + 118 = 180, where the lower hollows stand.
 */
const found = custom('FateDivineGrid', { width: 132, height: 118, input: 'on' }, fateParts(132));

/**
 * Names of the hollows, in reading order, five to a row. The index gives the place: p7 has column
 * 7 % 5 = 2 and so x = 41 + 2 * 132 = 305, and as 7 is not below 5 its y is 180.
 */
const places = ['p0', 'p1', 'p2', 'p3', 'p4', 'p5', 'p6', 'p7', 'p8', 'p9'] as const;

/**
 * Spread first in each label, so that keys written after it win, as the colour of the free label
 * does. That label has the same place as the cost label, so only one of them can be read at a
 * time.
 */
const light = { fontSize: fontSize.normal, ...outlined } as const;

/** Divination, the page of the observatory. */
export class zhanbu1UI extends view(
  'zhanbu1',
  {
    btnIntro: roundButton('btn_help.png', { x: 48, y: 44 }),
    listDivine: list({ x: 12, y: 86, width: 730, height: 166, horizontal: true, cell: diviner }),
    boxWheel: box({ x: 375, y: 452 }),
    boxPack: box(
      { x: 24, y: 640, width: 702, height: 312 },
      {
        imgPack: image({ ...skins.dark, width: 702, height: 312 }),
        labPack: label({ ...light, x: 30, y: 18, text: '签盘' }),
        labSize: label({ ...light, x: 86, y: 18 }),
        checkAuto: checkBox({
          skin: 'ui/baseUI/check.png',
          x: 306,
          y: 14,
          width: 34,
          height: 34,
          label: '满时自动收取',
          labelSize: 20,
          labelColor: textColor.onLacquerSoft,
        }),
        btnGet: smallButton('全部收取', 'green', { x: 612, y: 32 }),
        ...each(places, (index) =>
          image({
            skin: 'ui/zhanbu/hollow.png',
            x: 41 + (index % 5) * 132,
            y: index < 5 ? 62 : 180,
          }),
        ),
        listBag: list({ x: 21, y: 62, width: 660, height: 240, columns: 5, cell: found }),
        imgNil: image(
          { ...skins.strip, x: 176, y: 150, width: 350, height: 46 },
          { labNil: label({ ...light, centerX: 0, centerY: 0, text: '点击占卜，求取运势' }) },
        ),
      },
    ),
    pBtn: box(
      { x: 135, y: 966, width: 480, height: 130 },
      {
        imgCost: image(
          { ...skins.coinPlate, x: 30, width: 180, height: 40 },
          {
            imgDivCost: custom('EditorImg', { x: 6, y: 1, width: 38, height: 38 }),
            labDivCost: label({ ...light, x: 50, y: 9, width: 120, align: 'center' }),
            labFree: label({
              ...light,
              x: 50,
              y: 9,
              width: 120,
              align: 'center',
              text: '免费',
              color: textColor.goodLight,
            }),
          },
        ),
        btnDivineOne: pushButton('占 卜', 'orange', { x: 120, y: 84 }),
        btnDivine: pushButton('一键占卜', 'blue', { x: 360, y: 84 }),
      },
    ),
    btnFate: smallButton('运势背包', 'yellow', { x: 664, y: 576 }),
    imgTipFate: redDot({ x: 724, y: 556 }),
    btnShop: smallButton('运势商店', 'yellow', { x: 86, y: 576 }),
    btnLuck: smallButton('开 运', 'green', { x: 86, y: 510 }),
    btnSet: smallButton('设 置', 'green', { x: 664, y: 510 }),
  },
  { width: 750, height: 1200 },
) {}
