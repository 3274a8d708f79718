/*
 * Lays out a page with a wheel of eight item cells on a circle, the draw buttons with their price
 * plates, a luck bar and a panel for records. The picture of the wheel, the light, the hub and the
 * empty box for the won prize all stand on the one point `middle`, and `placeOf` works out the
 * cells from that same point, so the whole wheel moves when it changes. Backgrounds are declared
 * before what lies on them, and the hub after the light. Labels without a text, such as the time,
 * the luck and the prices, get theirs at run time.
 */
import { box, custom, each, image, label, panel, tab, view } from '#engine';
import { costPlate, itemIcon } from '../kit/cells';
import { rewardBubble, stepBar } from '../kit/claimParts';
import {
  hidesBar,
  pageGround,
  pushButton,
  redDot,
  roundButton,
  tabButton,
  wholeScreen,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Takes the file name with its ending: `light.png` becomes `ui/zhuanpan/light.png`.
 */
const path = (name: string) => `ui/zhuanpan/${name}`;

/**
 * Makes x and y the middle of a picture instead of its upper left corner. Pictures of different
 * sizes can so share one centre, and scaling or turning them leaves that centre where it is.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** The places lie on a circle, the first one at the top. */
const middle = { x: 375, y: 350 };
/**
 * Distance from the centre of the wheel to the middle of a cell. Neighbours are about 0.71 times
 * this apart along one axis, here 133, so cells of 106 would begin to overlap below a radius of
 * about 150.
 */
const radius = 188;
/**
 * Side of a cell; half of it, 53, leads from the middle of a cell to its upper left corner.
 */
const cell = 106;
/**
 * Gives the upper left corner of a cell for its index in `places`, in the coordinates of
 * `boxWheel`.
 */
const placeOf = (index: number) => {
  // An eighth of a turn for each index: 2 gives 90 degrees, and 8 would fall on 0 again. The
  // divisor belongs to the eight names in `places`.
  const angle = (index * Math.PI) / 4;
  // Since y grows downwards, the cosine is subtracted, which puts index 0 at the top and lets the
  // rest follow clockwise. Index 0 gives 322, 109; index 1 gives 455, 164; index 2, at the right,
  // gives 510, 297. Rounding keeps the cells on whole pixels.
  return {
    x: Math.round(middle.x + Math.sin(angle) * radius - cell / 2),
    y: Math.round(middle.y - Math.cos(angle) * radius - cell / 2),
  };
};

/**
 * The order is the order on the wheel, clockwise from the top. The names become controls of the
 * view, and `as const` keeps them as exact names in its type.
 */
const places = ['icon0', 'icon1', 'icon2', 'icon3', 'icon4', 'icon5', 'icon6', 'icon7'] as const;

/** The lucky wheels: a light runs over eight prizes. */
export class zhuanpanUI extends view(
  'zhuanpan',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWheel: box(
      { width: 750, height: 1210, centerX: 0, centerY: 56, passThrough: true },
      {
        tabTable: tab(
          { x: 40, y: 0 },
          {
            btnNormal: tabButton({ width: 240, label: '幸运转盘' }),
            btnSuper: tabButton({ x: 250, width: 240, label: '高级转盘' }),
          },
        ),
        imgTip0: redDot({ x: 268, y: 10 }),
        imgTip1: redDot({ x: 518, y: 10 }),
        btnClose: roundButton('btn_close.png', { x: 700, y: 28 }),
        imgWheel: image({
          ...byMiddle,
          skin: path('wheel0.png'),
          ...middle,
          scaleX: 0.88,
          scaleY: 0.88,
        }),
        ...each(places, (index) => itemIcon(placeOf(index))),
        imgLight: image({ ...byMiddle, skin: path('light.png'), ...middle, blend: 'add' }),
        boxWon: box({ ...middle, width: 0, height: 0 }),
        imgHub: image({
          ...byMiddle,
          skin: path('hub.png'),
          ...middle,
          scaleX: 0.88,
          scaleY: 0.88,
        }),
        labTime: label({
          x: 275,
          y: 282,
          width: 200,
          align: 'center',
          fontSize: fontSize.normal,
          ...outlined,
        }),
        imgRefresh: image(
          { x: 305, y: 312, width: 140, height: 34 },
          {
            imgSrc: custom('EditorImg', { x: 26, width: 34, height: 34, unloadedIcon: false }),
            labSrc: label({ x: 66, y: 5, fontSize: fontSize.normal, color: textColor.onLacquer }),
          },
        ),
        btnRefresh: custom('ScaleButton', {
          ...byMiddle,
          skin: 'ui/baseUI/sbtn_green1.png',
          x: 375,
          y: 378,
          width: 140,
          height: 52,
          label: '刷 新',
          labelSize: 24,
          labelStroke: 4,
          labelY: -2,
        }),
        btnRecord: custom('ScaleButton', {
          ...byMiddle,
          skin: path('btn_rates.png'),
          x: 56,
          y: 112,
        }),
        labRates: label({
          x: 6,
          y: 150,
          width: 100,
          align: 'center',
          text: '概率',
          fontSize: fontSize.small,
          ...outlined,
        }),
        btnShop: custom('ScaleButton', { ...byMiddle, skin: path('btn_shop.png'), x: 694, y: 112 }),
        labShop: label({
          x: 644,
          y: 150,
          width: 100,
          align: 'center',
          text: '商店',
          fontSize: fontSize.small,
          ...outlined,
        }),
        imgLuck: image({ ...skins.paper, x: 30, y: 640, width: 690, height: 190 }),
        labLuckName: label({
          x: 46,
          y: 672,
          width: 110,
          align: 'center',
          text: '幸运值',
          fontSize: fontSize.normal,
          color: textColor.onPaperSoft,
        }),
        labLuck: label({
          x: 46,
          y: 702,
          width: 110,
          align: 'center',
          fontSize: fontSize.title,
          color: textColor.onPaperTitle,
        }),
        ...stepBar(66, 640, 600),
        imgOwned: costPlate('imgCost', 'labItemCnt', { x: 14, y: 586 }),
        imgPrice1: costPlate('imgMul', 'labMul', { x: 145, y: 842 }),
        imgPrice15: costPlate('imgMul1', 'labMul1', { x: 455, y: 842 }),
        btn1: pushButton('抽一次', 'green', { x: 230, y: 934, width: 240, height: 76 }),
        btn15: pushButton('抽十五次', 'orange', { x: 520, y: 934, width: 240, height: 76 }),
        imgRecord: image({ ...skins.inset, x: 75, y: 976, width: 600, height: 190 }),
        pRecord: panel(
          { x: 90, y: 986, width: 570, height: 170 },
          { boxRecord: box({ width: 570 }) },
        ),
        ...rewardBubble(516),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
