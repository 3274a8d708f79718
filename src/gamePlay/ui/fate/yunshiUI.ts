/*
 * Lays out one page of a hero's screen: four cells for fortunes on top, the attributes below them,
 * and at the bottom a column of heroes beside the bag. The equipped cells and the bag cells both
 * build their inner parts with fateParts, given the width of the cell, so that the two look alike.
 * The note labNone lies over the attribute list, so it should show only while that list is empty.
 */
import { box, custom, each, image, label, list, type Props, view } from '#engine';
import type { FateEquipedGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/fate/runtime/FateEquipedGrid';
import { fateParts } from '../kit/fateParts';
import { redDot, smallButton, textButton } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { power } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { outlined, textColor } from '../kit/theme';

/**
 * The hero list and the bag both end at 214 + 280 = 494, which leaves 6 of the page's 500.
 */
const page = { width: 750, height: 500 } as const;
/**
 * A cell of 112 and a gap of 6. The four cells start at 22, 140, 258 and 376, and the last ends at
 * 488, before the power at 506.
 */
const step = 118;

/** One of a hero's cells: a dark place in the sky until a fortune shines there. */
const heroCell = (place: Props<FateEquipedGrid>) =>
  custom(
    'FateEquipedGrid',
    { width: 112, height: 124, input: 'on', ...place },
    {
      imgSlot: image({ skin: 'ui/zhanbu/slot.png', x: 6, y: -4, width: 100, height: 100 }),
      ...fateParts(112),
      lock: image({ skin: 'ui/baseUI/img_lock.png', x: 38, y: 14, width: 36, height: 38 }),
      lockDesc: label({ y: 56, width: 112, align: 'center', fontSize: 16, ...outlined }),
      add: image({ skin: 'ui/baseUI/btn_add.png', x: 37, y: 27, width: 38, height: 38 }),
      tip: redDot({ x: 98, y: 8 }),
    },
  );

/**
 * Three fill the list's width exactly: 3 * 168 + 2 * 6 = 516. Two rows of 28 fit its height of 58.
 */
const attribute = custom(
  'AttrCell',
  { width: 168, height: 28 },
  {
    labName: label({ x: 6, y: 4, fontSize: 20, color: textColor.onPaperSoft }),
    labAttr: label({ x: 90, y: 4, fontSize: 20, color: textColor.onPaper }),
  },
);

/**
 * Five cells of 116 take all 580 of the bag's width, so a wider cell would break the five columns.
 * Two rows take 236 of 242.
 */
const bagCell = custom(
  'FateBagGrid',
  { width: 116, height: 118, input: 'on' },
  {
    imgPlace: image({ skin: 'ui/zhanbu/place.png', x: 12 }),
    ...fateParts(116),
  },
);

/**
 * Three heroes fill the list: 3 * 86 + 2 * 11 = 280. The selection frame is as large as the cell
 * and starts hidden, so that no hero looks chosen before a selection is made.
 */
const hero = custom(
  'FateCardGrid',
  { width: 84, height: 86 },
  {
    boxHero: heroIcon({ x: 7, y: 8, scaleX: 0.66, scaleY: 0.66 }),
    selectBox: image({ ...skins.selected, width: 84, height: 86, visible: false }),
    tip: redDot({ x: 74, y: 12 }),
  },
);

/** The fortunes of a hero, a page of its screen. */
export class yunshiUI extends view(
  'yunshi',
  {
    ...each(['box1', 'box2', 'box3', 'box4'], (index) => heroCell({ x: 22 + index * step, y: 16 })),
    boxCP: power({ x: 506, y: 14, width: 224, scaleX: 0.9, scaleY: 0.9 }),
    btnRoutte: smallButton('占 卜', 'green', { x: 560, y: 92, width: 112 }),
    btnShop: smallButton('商 店', 'yellow', { x: 678, y: 92, width: 112 }),
    imgAttrs: image({ ...skins.row, x: 22, y: 142, width: 706, height: 68 }),
    listAttrs: list({
      x: 32,
      y: 147,
      width: 516,
      height: 58,
      columns: 3,
      spaceX: 6,
      cell: attribute,
    }),
    labNone: label({
      x: 46,
      y: 164,
      text: '尚未佩戴运势，点击上方星位即可佩戴',
      color: textColor.onPaperSoft,
    }),
    btnAttr: textButton('总属性>', { x: 656, y: 176 }),
    listFmt: list({
      x: 22,
      y: 214,
      width: 84,
      height: 280,
      spaceY: 11,
      selectEnable: true,
      cell: hero,
    }),
    boxBag: box(
      { x: 112, y: 214, width: 616, height: 280 },
      {
        imgBag: image({ ...skins.inset, width: 616, height: 280 }),
        labBag: label({
          x: 18,
          y: 6,
          text: '运势背包',
          fontSize: 20,
          color: textColor.onLacquer,
        }),
        labSize: label({
          x: 470,
          y: 6,
          width: 128,
          align: 'right',
          fontSize: 20,
          color: textColor.onLacquerSoft,
        }),
        listBag: list({
          marksMore: false,
          x: 18,
          y: 32,
          width: 580,
          height: 242,
          columns: 5,
          cell: bagCell,
        }),
        imgLeft: image({ skin: 'ui/baseUI/arrow_up.png', x: 578, y: 34, width: 30, height: 30 }),
        imgRight: image({
          skin: 'ui/baseUI/arrow_down.png',
          x: 578,
          y: 244,
          width: 30,
          height: 30,
        }),
      },
    ),
  },
  page,
) {}
