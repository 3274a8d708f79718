/*
 * Lays out the main shop window: tabs for the shops, a row of smaller parts, a grid of goods, and
 * a foot with currencies and buttons. boxPoint, boxShop and boxRankShop begin at the same corner,
 * (37, 136), so the code that switches shops decides which of them show and where. boxRankShop
 * starts empty, as a holder for a page that brings its own foot. Several buttons of the foot also
 * overlap, so they belong to different shops.
 */
import { box, custom, each, hbox, image, label, list, tab, view } from '#engine';
import {
  emptyNote,
  pageGround,
  roundButton,
  smallButton,
  tabButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { goodsParts, goodsSize } from '../kit/goodsParts';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Content width: placed at x 37 in a window of 750, it leaves 37 on the right too. The goods have
 * 676 - 22 = 654 for three columns, at most 218 each. The empty holder is 750 + footHeight = 850
 * high, so it reaches down to y 986 and covers the foot, which ends at 980.
 */
const width = 676;

/** What a page without a foot of its own has more than the list of goods. */
export const footHeight = 100;
/**
 * Read by index next to item0 to item4. The width of a tab comes from the length of this list, so
 * an entry without a button name leaves a gap at the right end.
 */
const shops = ['道 具', '积 分', '技 能', '皮 肤', '宝 石'];
/**
 * 676 / 5 = 135.2 for each tab.
 */
const room = width / shops.length;

/** A part of a shop; the chosen one is marked. Ten stand side by side. */
const partSize = { width: 64, height: 44 };
/**
 * Ten of these and nine gaps of 4 make 640 + 36 = 676, exactly the width of the row. The mark of
 * the chosen part starts hidden and has to be switched by the code that handles the selection.
 */
const part = box(
  { ...partSize, input: 'on' },
  {
    imgPart: image({ ...skins.inset, ...partSize }),
    selectBox: image({ ...skins.selected, ...partSize, visible: false }),
    labPart: label({ y: 11, width: partSize.width, align: 'center', color: textColor.onLacquer }),
  },
);

/** What the player has of a further currency. */
const balance = custom(
  'BalanceCell',
  { width: 108, height: 46, input: 'on' },
  {
    imgPlate: image({ ...skins.coinPlate, width: 108, height: 46 }),
    imgKind: custom('EditorImg', { x: 5, y: 4, width: 38, height: 38 }),
    labOwned: label({ x: 42, y: 12, width: 58, align: 'center', color: textColor.onLacquer }),
  },
);

/** The shops of the game, one behind each tab. */
export class shopUI extends view(
  'shop',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('商 店', 750, 1030),
        tabShop: tab(
          { x: 37, y: 68 },
          each(['item0', 'item1', 'item2', 'item3', 'item4'], (index) =>
            tabButton({ x: index * room, width: room, label: shops[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, width: 698, height: 776 }),
        boxPoint: box(
          { x: 37, y: 136, width, height: 44 },
          {
            listPoint: list({
              width,
              height: 44,
              spaceX: 4,
              horizontal: true,
              selectEnable: true,
              cell: part,
            }),
          },
        ),
        boxShop: box(
          { x: 37, y: 136, width, height: 750 },
          {
            listItem: list({
              marksMore: false,
              width,
              height: 750,
              columns: 3,
              spaceX: 11,
              spaceY: 8,
              cell: custom('ShopCell', goodsSize, {
                ...goodsParts(),
                imgLadder: image({ x: 142, y: 30 }),
              }),
            }),
            imgNull: emptyNote({ y: 260 }),
          },
        ),
        boxRankShop: box({ x: 37, y: 136, width, height: 750 + footHeight }),
        imgArrow: image({ skin: 'ui/baseUI/more_mark.png', centerX: 0, y: 879 }),
        boxFoot: box(
          { x: 28, y: 910, width: 694, height: 70 },
          {
            imgOwned: image({ ...skins.coinPlate, x: 6, y: 12, width: 220, height: 46 }),
            imgCoin: custom('EditorImg', { x: 10, y: 14, width: 42, height: 42, input: 'on' }),
            labNum: label({
              x: 56,
              y: 24,
              width: 126,
              align: 'center',
              color: textColor.onLacquer,
            }),
            btnAccess: roundButton('btn_add.png', { x: 208, y: 35 }),
            boxBeside: hbox(
              { x: 236, y: 12, height: 46, space: 14, valign: 'middle', passThrough: true },
              {
                listOthers: list({ height: 46, horizontal: true, spaceX: 4, cell: balance }),
                boxTime: box(
                  { width: 170, height: 30 },
                  {
                    labTimeNote: label({
                      text: '限购次数到期重置',
                      fontSize: fontSize.small,
                      color: textColor.onPaperSoft,
                    }),
                    labResetTime: label({ y: 26 }),
                  },
                ),
              },
            ),
            btnFashion: smallButton('直购皮肤', 'yellow', { x: 610, y: 35, width: 150 }),
            btnReset: smallButton('', 'green', { x: 540, y: 35, width: 190 }),
            imgReCoin: custom('EditorImg', { x: 456, y: 16, width: 38, height: 38, input: 'off' }),
            labReCoin: label({
              x: 500,
              y: 22,
              color: textColor.onLacquer,
              stroke: 3,
              strokeColor: textColor.outline,
            }),
            btnTip: roundButton('btn_help.png', { x: 672, y: 35 }),
          },
        ),
      },
    ),
  },
  wholeScreen,
) {}
