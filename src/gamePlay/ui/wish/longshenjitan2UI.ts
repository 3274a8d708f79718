/*
 * Lays out the page for the exchange: the chosen hero at the left, the result at the right, an
 * arrow between them, and a bag to choose from. `side` builds both heroes and puts the number into
 * their names. `imgLock` and `imgLock1` are the pictures for an empty choice and an unknown
 * result. `btnDone` and `boxAct` lie on the same strip, one to start the exchange and the other to
 * keep or give up its result, so there is room for one at a time. The bag in `imgMask1` starts
 * hidden and is declared last, because it opens over the rest.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import { pushButton, roundButton, tabButton } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { altarPage, countCell } from './wishParts';

/**
 * Shares its folder of pictures with the page for wishes, so a changed picture can show on both.
 */
const path = (name: string) => `ui/longshenjitan/${name}`;

/**
 * Lets x and y mean the middle of a picture. The unknown hero at 560 so stands in the middle of
 * the right side, which starts at 390 and is 340 wide.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * Labels of the tabs in the bag, found by index: `btnCamp0` gets the first and `btnCamp6` the
 * last. The order must stay that of the buttons, and a further button needs a further label here,
 * or its label would be undefined. The tabs are 86 wide in steps of 88, so the last of the seven
 * ends at 614 within `tabType`, or 649 in the bag of 750.
 */
const camps = ['四系', '水', '火', '风', '雷', '阳', '阴'];

/** A hero with what is said about it; the figure stands on the zero point of its box. */
const side = <const N extends 0 | 1>(number: N, x: number) =>
  each([`box${number}`], () =>
    box(
      { x, y: 130, width: 340, height: 640, passThrough: true },
      {
        ...each([`imgStand${number}`], () =>
          image({ skin: 'ui/baseUI/touying.png', x: 40, y: 412, width: 260, height: 66 }),
        ),
        ...each([`boxModel${number}`], () =>
          box({ x: 170, y: 450, width: 0, height: 0, scaleX: 1.5, scaleY: 1.5 }),
        ),
        ...each([`imgPlate${number}`], () =>
          image({ ...skins.coinPlate, x: 10, y: 496, width: 320, height: 52 }),
        ),
        ...each([`imgType${number}`], () =>
          custom('EditorImg', { x: 22, y: 490, width: 62, height: 62, baseUI: true }),
        ),
        ...each([`labName${number}`], () =>
          label({ x: 92, y: 508, fontSize: fontSize.large, ...outlined }),
        ),
        ...each([`labLev${number}`], () =>
          label({
            x: 220,
            y: 510,
            width: 90,
            align: 'right',
            fontSize: fontSize.normal,
            ...outlined,
          }),
        ),
        ...each([`listStar${number}`], () => starRow(40, { centerX: 0, y: 562 })),
      },
    ),
  );

/** Exchanges a hero for another one of the same stars. */
export class longshenjitan2UI extends view(
  'longshenjitan2',
  {
    imgDusk: image({
      skin: 'ui/baseUI/zhezhao1.png',
      sizeGrid: '15,15,15,15',
      y: -300,
      width: 750,
      height: 1800,
      alpha: 0.45,
    }),
    boxCost0: countCell({ x: 30, y: 14 }),
    boxCost1: countCell({ x: 196, y: 14 }),
    boxCost2: countCell({ x: 362, y: 14 }),
    btnTip: roundButton('btn_help.png', { x: 700, y: 36 }),
    imgLock: image(
      { ...byMiddle, skin: path('empty_hero.png'), x: 375, y: 400, input: 'on' },
      {
        labChoose: label({
          centerX: 0,
          y: 372,
          text: '点击选择五星英雄',
          fontSize: fontSize.large,
          ...outlined,
        }),
      },
    ),
    ...side(0, 20),
    ...side(1, 390),
    imgLock1: image({ ...byMiddle, skin: path('img_unknown.png'), x: 560, y: 400 }),
    boxEff: box({ x: 560, y: 420, width: 0, height: 0, scaleX: 3, scaleY: 3 }),
    imgDesc: image({ ...byMiddle, skin: path('arrow.png'), x: 375, y: 400 }),
    boxCost: image(
      { ...skins.coinPlate, centerX: 0, y: 830, width: 220, height: 46 },
      {
        imgIcon: custom('EditorImg', {
          x: 18,
          y: 1,
          width: 44,
          height: 44,
          unloadedIcon: false,
          input: 'on',
        }),
        labNum: label({
          x: 66,
          y: 11,
          width: 136,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.onLacquer,
        }),
      },
    ),
    btnDone: pushButton('转 换', 'orange', { x: 375, y: 940, width: 260, height: 82 }),
    boxAct: box(
      { y: 890, width: 750, height: 110 },
      {
        btnCancel: pushButton('放 弃', 'blue', { x: 235, y: 50, width: 220, height: 76 }),
        btnConfirm: pushButton('保 存', 'orange', { x: 515, y: 50, width: 220, height: 76 }),
      },
    ),
    imgMask1: box(
      { y: 520, width: 750, height: 620, input: 'on', visible: false },
      {
        imgBag: image(
          { ...skins.window, width: 750, height: 620, input: 'on' },
          {
            tabType: tab(
              { x: 35, y: 38 },
              each(
                [
                  'btnCamp0',
                  'btnCamp1',
                  'btnCamp2',
                  'btnCamp3',
                  'btnCamp4',
                  'btnCamp5',
                  'btnCamp6',
                ],
                (index) => tabButton({ x: index * 88, width: 86, label: camps[index] }),
              ),
            ),
            imgList: image({ ...skins.inset, x: 32, y: 98, width: 686, height: 490 }),
            listFmt: list({
              x: 45,
              y: 112,
              width: 660,
              height: 462,
              columns: 6,
              spaceX: 4,
              spaceY: 8,
              selectEnable: true,
              cell: custom(
                'TransCardGrid',
                { width: 106, height: 106, input: 'on' },
                { boxHero: heroIcon() },
              ),
            }),
          },
        ),
        btnVis: roundButton('btn_close.png', { x: 706, y: 24 }),
      },
    ),
  },
  altarPage,
) {}
