/*
 * Lays out the main page of the ring from top to bottom: own standing and time, a step bar for
 * rewards, the grid of opponents, tickets with refresh, and a row of six sign buttons. The grid
 * repeats `opponent`, and the signs take their places from `sign`. In `labTime` the colour comes
 * after the spread of `outlined`, so gold wins over a colour that the spread may bring.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardBubble, stepBar } from '../kit/claimParts';
import { figure, signButton } from '../kit/contestParts';
import {
  numberPlate,
  pageGround,
  redDot,
  roundButton,
  smallButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { centred, path } from './ringParts';

/**
 * Fits the grid exactly: three columns take 3 * 222 + 2 * 9 = 684 and two rows take 2 * 266 + 8 =
 * 540, the width and height of `listModel`. Change the cell, and the list or its gaps must change
 * with it.
 */
const cell = { width: 222, height: 266 } as const;
/**
 * 111, the line on which the figure, its shadow (66 + 90 / 2), the name (6 + 210 / 2) and both
 * buttons are centred.
 */
const middle = cell.width / 2;

/**
 * One opponent: the figure above, points and power below it, and a button at the foot. `chlg`,
 * with room for an icon beside its text, and `chlg2`, the free one, have the same point and size,
 * so only one of them should be visible at a time. The box of the figure has no size of its own;
 * the scale of 0.36 shrinks what is put into it around the zero point.
 */
const opponent = custom('CsModelBox', cell, {
  imgRow: image({ ...skins.row, ...cell }),
  imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 66, y: 143, width: 90, height: 20 }),
  // The figure stands on its zero point.
  model: box({ x: middle, y: 154, width: 0, height: 0, scaleX: 0.36, scaleY: 0.36 }),
  name: label({
    ...centred(6, 10, cell.width - 12),
    fontSize: fontSize.small,
    color: textColor.onPaperTitle,
  }),
  labPoint: label({
    x: 16,
    y: 166,
    text: '积分',
    fontSize: fontSize.small,
    color: textColor.onPaperSoft,
  }),
  pt: label({ x: 60, y: 166, fontSize: fontSize.small, color: textColor.onPaper }),
  labPower: label({
    x: 16,
    y: 187,
    text: '战力',
    fontSize: fontSize.small,
    color: textColor.onPaperSoft,
  }),
  cp: label({ x: 60, y: 187, fontSize: fontSize.small, color: textColor.onPaper }),
  chlg: custom(
    'ScaleButton',
    {
      skin: 'ui/baseUI/sbtn_huang2.png',
      x: middle,
      y: 237,
      width: 140,
      height: 44,
      anchorX: 0.5,
      anchorY: 0.5,
    },
    {
      img: custom('EditorImg', { x: 18, y: 2, width: 40, height: 40 }),
      labChlg: label({ x: 62, y: 11, text: '挑战', fontSize: fontSize.normal, ...outlined }),
    },
  ),
  chlg2: smallButton('免费挑战', 'green', {
    x: middle,
    y: 237,
    width: 140,
    height: 44,
    labelSize: 22,
  }),
});

/**
 * Counts from 0 to 5 here: x runs from 100 to 650, which leaves 100 on either side of the 750. The
 * red dot of the thumbs-up is derived from `sign(3)`, so 430 and 968 become 464 and 936; if that
 * button moves to another index, the dot must be given the same one.
 */
const sign = (index: number) => ({ x: 100 + index * 110, y: 968 });

/** The ring: who can be challenged, and what the challenges of the day have earned. */
export class kuafuleitaiUI extends view(
  'kuafuleitai',
  {
    imgAdptBg: pageGround('bg_arena.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1090, centerY: 0, passThrough: true },
      {
        ...windowFrame('跨服擂台', 750, 1090),
        imgStanding: image({ ...skins.dark, x: 33, y: 66, width: 684, height: 100 }),
        ...figure('labPos', '排名', 60, 80),
        ...figure('labPoint', '积分', 60, 120),
        labTimeDesc: label({
          x: 360,
          y: 84,
          fontSize: fontSize.small,
          color: textColor.onLacquerSoft,
        }),
        labTime: label({
          x: 360,
          y: 118,
          fontSize: fontSize.large,
          ...outlined,
          color: textColor.gold,
        }),
        btnTip: roundButton('btn_help.png', { x: 670, y: 116 }),
        ...stepBar(60, 152, 610),
        labNum: label({
          ...centred(60, 263, 610),
          fontSize: fontSize.small,
          ...outlined,
          input: 'off',
        }),
        listModel: list({
          x: 33,
          y: 326,
          width: 684,
          height: 540,
          columns: 3,
          spaceX: 9,
          spaceY: 8,
          cell: opponent,
        }),
        imgTickets: numberPlate('labCost', { x: 60, y: 876, width: 150, height: 42 }),
        imgIcon: custom('EditorImg', { x: 48, y: 872, width: 48, height: 48 }),
        btnGetItem: roundButton('btn_add.png', { x: 208, y: 897 }),
        labDays: label({
          x: 244,
          y: 888,
          width: 316,
          align: 'center',
          text: '每周二、四、六开放挑战',
          fontSize: fontSize.small,
          color: textColor.onPaperSoft,
        }),
        btnRefresh: smallButton('刷新', 'green', { x: 640, y: 897 }),
        btnFormat: signButton(path('btn_format.png'), '防守阵容', sign(0)),
        btnRank: signButton(path('btn_rank.png'), '排行', sign(1)),
        btnRwd: signButton(path('btn_reward.png'), '奖励', sign(2)),
        btnThumb: signButton(path('btn_thumb.png'), '点赞', sign(3)),
        btnRecord: signButton(path('btn_record.png'), '战报', sign(4)),
        btnShop: signButton(path('btn_shop.png'), '商店', sign(5)),
        imgTipThumb: redDot({ x: sign(3).x + 34, y: sign(3).y - 32 }),
        ...rewardBubble(316),
      },
    ),
  },
  wholeScreen,
) {}
