/*
 * Lays out the full-screen order page: energy at the top, the list of orders in the middle, and
 * the ticket count and buttons at the foot. Several parts share one spot because they stand for
 * different states. The three refresh buttons, free, paid or by item, all sit at (360, 938) with
 * width 220, so one at a time is to be visible. `btnSP` and `imgAct` overlap in the same way near
 * the top right. `labNull` lies over the area of the order list, for when that is empty.
 */
import { bar, box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  claimButton,
  emptyNote,
  inRow,
  pageGround,
  pushButton,
  roundButton,
  smallButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Prefixes the folder of this page's own images; `bike.png` becomes `ui/Takeawayfood/bike.png`.
 */
const path = (name: string) => `ui/Takeawayfood/${name}`;

/**
 * Corner of the bar's back, from which the fill is set. The fill starts 3 further in, at (27,
 * 121), and is 6 smaller each way: 394 by 14 inside 400 by 20. Moving this moves both, but a new
 * size has to be changed in both places.
 */
const barPlace = { x: 24, y: 118 } as const;

/**
 * One row holds the parts for every stage of an order. `labCost` and `labTime` share (24, 60), and
 * `btnGet`, `btnFinish` and `btnOnWay` share x 590, so showing parts of two stages together makes
 * them overlap. `imgBike` has no x here; with its anchor at 0.5, an x given to it marks its
 * middle, which suits a place along the bar. The rewards are scaled by 0.8, so their height of 106
 * takes about 85 and ends near y 99, above the bar at 118. Four rows with gaps of 8 need 632 of
 * the list's 640.
 */
const order = custom(
  'OrderBox',
  { width: 678, height: 152 },
  {
    imgQuality: image({ skin: path('tx_di.png') }),
    imgName: image({ ...skins.coinPlate, x: 12, y: 8, width: 226, height: 44 }),
    ordername: label({ x: 28, y: 14, width: 196, fontSize: fontSize.large }),
    listItem: list({
      x: 244,
      y: 14,
      height: 106,
      spaceX: 6,
      scaleX: 0.8,
      scaleY: 0.8,
      horizontal: true,
      cell: rewardCell(),
    }),
    labCost: label({ x: 24, y: 60, fontSize: fontSize.normal, color: textColor.onLacquerSoft }),
    imgBar: image({ ...skins.barBack, ...barPlace, width: 400, height: 20 }),
    barTime: bar({
      ...skins.barGold,
      x: barPlace.x + 3,
      y: barPlace.y + 3,
      width: 394,
      height: 14,
    }),
    imgBike: image({ skin: path('bike.png'), y: 96, anchorX: 0.5 }),
    labTime: label({ ...outlined, x: 24, y: 60, fontSize: fontSize.normal }),
    finish: image({ skin: path('finish.png'), x: 116, y: 50 }),
    btnGet: pushButton('派 送', 'orange', { ...inRow, x: 590, y: 76 }),
    btnFinish: claimButton({ ...inRow, x: 590, y: 76 }),
    btnOnWay: pushButton(
      '加 速',
      'green',
      { x: 590, y: 64, width: 140, height: 58, labelSize: 26 },
      {
        imgCost: custom('EditorImg', { resID: '41123.png', x: 22, y: 60, width: 34, height: 34 }),
        cost: label({ ...outlined, x: 60, y: 66, fontSize: fontSize.normal }),
      },
    ),
  },
);

/** Orders for meals, and the heroes' energy to deliver them. */
export class TakeawayfoodUI extends view(
  'Takeawayfood',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('外卖派送', 750, 1030),
        imgStreet: image({ skin: path('street.png'), x: 30, y: 62 }),
        btnPriv: roundButton('btn_help.png', { x: 680, y: 102 }),
        labEnergyName: label({
          ...outlined,
          x: 54,
          y: 176,
          text: '精力',
          fontSize: fontSize.large,
        }),
        imgEnergy: image({ ...skins.barBack, x: 114, y: 176, width: 300, height: 30 }),
        barEnergy: bar({ ...skins.barJade, x: 118, y: 180, width: 292, height: 22 }),
        labEnergy: label({
          ...outlined,
          x: 114,
          y: 180,
          width: 300,
          align: 'center',
          fontSize: 20,
        }),
        btnSP: smallButton('派送特权', 'yellow', { x: 620, y: 190 }),
        imgAct: image(
          { ...skins.coinPlate, x: 520, y: 168, width: 180, height: 44 },
          {
            imgEffAct: box({ x: 26, y: 22, width: 0, height: 0 }),
            labAct: label({ x: 46, y: 11, text: '特权生效中', color: textColor.onLacquer }),
          },
        ),
        listOrder: list({
          x: 36,
          y: 240,
          width: 678,
          height: 640,
          spaceY: 8,
          cell: order,
        }),
        labNull: emptyNote({ y: 420 }),
        imgTicket: image(
          { ...skins.coinPlate, x: 36, y: 916, width: 170, height: 44 },
          {
            imgItem: custom('EditorImg', { x: 4, y: 2, width: 40, height: 40 }),
            labItemNum: label({
              x: 48,
              y: 11,
              width: 80,
              align: 'center',
              color: textColor.onLacquer,
            }),
            btnAccess: roundButton('btn_add.png', { x: 150, y: 22 }),
          },
        ),
        btnRefresh: pushButton('免费刷新', 'green', { x: 360, y: 938, width: 220 }),
        btnRefreshYB: pushButton(
          '刷新',
          'green',
          { x: 360, y: 938, width: 220, labelX: 40 },
          {
            imgYB: custom('EditorImg', { resID: '41123.png', x: 28, y: 12, width: 40, height: 40 }),
            labYbCost: label({ ...outlined, x: 70, y: 20 }),
          },
        ),
        btnRefreshItem: pushButton(
          '刷新',
          'green',
          { x: 360, y: 938, width: 220, labelX: 40 },
          {
            imgIconItem1: custom('EditorImg', { x: 28, y: 12, width: 40, height: 40 }),
            labItemCost: label({ ...outlined, x: 74, y: 20, text: '1' }),
          },
        ),
        btnGetAll: pushButton('一键领取', 'orange', { x: 604, y: 938 }),
      },
    ),
  },
  wholeScreen,
) {}
