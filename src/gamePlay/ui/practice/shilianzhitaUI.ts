/*
 * Lays out the full-screen tower: a list of floors between the title and the foot, each floor with
 * up to six guards. The list ends 144 above the bottom, which is the foot's height of 124 plus its
 * own 20. The head bar, title and foot come after the list, so they lie over its floors.
 */
import { box, custom, each, image, label, list, view } from '#engine';
import {
  hidesBar,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  titleBar,
  wholeScreen,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Prefixes the tower's image folder; `storey.png` becomes `ui/shilianzhita/storey.png`.
 */
const path = (name: string) => `ui/shilianzhita/${name}`;

/** Where guards stand: three in front, three behind them. */
const places = [
  { x: 240, y: 224 },
  { x: 350, y: 224 },
  { x: 460, y: 224 },
  { x: 185, y: 202 },
  { x: 295, y: 202 },
  { x: 405, y: 202 },
];

/**
 * The box has no size, so `place` is the origin for its parts and the model scales around it. The
 * camp icon and level use negative offsets to sit above that point: for a place at (240, 224) the
 * icon lands at (206, 94).
 */
const guard = (place: { x: number; y: number }) =>
  custom(
    'MonsterModel',
    { ...place, width: 0, height: 0 },
    {
      model: box({ width: 0, height: 0, scaleX: 0.37, scaleY: 0.37 }),
      camp: custom('EditorImg', {
        x: -34,
        y: -130,
        width: 24,
        height: 30,
        baseUI: true,
        unloadedIcon: false,
      }),
      level: label({ x: -12, y: -124, fontSize: fontSize.small, ...outlined }),
    },
  );

/**
 * Floors overlap by 8 in the list, so one starts 252 - 8 = 244 after the last; a scroll offset has
 * to count in 244, not in this height.
 */
export const floorHeight = 252;

/**
 * The place comes from the digit that ends the name, not from the position in the array: `model3`
 * is drawn first yet stands at `places[3]`, (185, 202). Reordering the names changes just what
 * covers what. A name must end in 0 to 5, as the `!` checks nothing at run time.
 */
const floor = custom(
  'PracticeTowerItem',
  { width: 710, height: floorHeight },
  {
    imgState: image({ skin: path('storey.png') }),
    imgBG: image({ skin: path('storey_next.png') }),
    imgMask: image({ skin: path('storey_dark.png') }),
    boxGuards: box(
      { width: 710, height: floorHeight },
      // Those behind are drawn first.
      each(['model3', 'model4', 'model5', 'model0', 'model1', 'model2'], (_, name) =>
        guard(places[Number(name.slice(-1))]!),
      ),
    ),
    imgBoard: image({ ...skins.strip, x: 74, y: 70, width: 130, height: 40 }),
    labFloor: label({ x: 74, y: 78, width: 130, align: 'center', ...outlined }),
    info: roundButton('btn_help.png', { x: 598, y: 108 }),
    btnCha: smallButton('挑战', 'yellow', { x: 566, y: 192 }),
  },
);

/** The tower: the floors around the player. */
export class shilianzhitaUI extends view(
  'shilianzhita',
  {
    imgAdptBg: box(
      { ...wholeScreen, input: 'on' },
      { imgGround: image({ skin: 'ui/trials/bg_tower.jpg', centerX: 0, centerY: 0 }) },
    ),
    listTower: list({ x: 20, bottom: 144, width: 710, height: 972, spaceY: -8, cell: floor }),
    headBar: headBar(),
    boxTitle: box({ y: 136, width: 750, height: 72 }, { imgTitle: titleBar('秘境之塔') }),
    btnIntro: roundButton('btn_help.png', { x: 60, y: 158 }),
    btnClose: roundButton('btn_close.png', { x: 690, y: 158 }),
    boxFoot: box(
      { bottom: 20, width: 750, height: 124 },
      {
        imgFoot: image({ ...skins.dark, x: 8, width: 734, height: 124 }),
        btnRank: image({ skin: path('btnRank.png'), x: 28, y: 8, input: 'on' }),
        btnRwdBox: image({ skin: path('btnRwdBox.png'), x: 128, y: 8, input: 'on' }),
        imgTipRwd: redDot({ x: 206, y: 24 }),
        labRestName: label({ x: 246, y: 28, text: '挑战次数', ...outlined }),
        labRestCnt: label({ x: 344, y: 26, fontSize: fontSize.large, ...outlined }),
        labLeftTime: label({
          x: 246,
          y: 68,
          fontSize: fontSize.small,
          color: textColor.onLacquerSoft,
        }),
        btnBuy: pushButton('购买次数', 'orange', { x: 628, y: 62, width: 180 }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
