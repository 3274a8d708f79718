/*
 * Lays out the shop of limited offers, with two bodies in the same place under five tabs.
 * boxLimitShop lists packs under a banner with the time to the reset; boxFashion lists skins or
 * heroes, filtered by a second row of tabs. boxFashion starts hidden, so a change of tab has to
 * switch both boxes, or one covers the other.
 */
import { box, button, custom, each, image, label, list, tab, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  emptyHint,
  hidesBar,
  pageGround,
  pushButton,
  redDot,
  smallButton,
  tabButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Shared by the tabs, both bodies and their rows, so everything inside the paper keeps one width.
 */
const width = 676;

/** The tabs, by the names of their buttons. */
const shops = ['每日限购', '每周限购', '每月限购', '皮肤直购', '英雄直购'];
/**
 * 676 / 5 = 135.2; the second tab begins at 135.2 within its group.
 */
const room = width / shops.length;

/**
 * Matched by position with item0 to item6 in the second row of tabs.
 */
const camps = ['全 部', '火', '水', '风', '雷', '阴', '阳'];
/**
 * About 96.6 for each; the buttons are drawn 4 narrower, which leaves the gap between them.
 */
const campRoom = width / camps.length;

/**
 * Puts a red dot near the right end of a tab. The dots are children of the window, not of the tab
 * group, so the group's x of 37 is added: index 0 gives 37 + 135.2 - 12 = 160.2. The first three
 * tabs have one.
 */
const tabDot = (index: number) => redDot({ x: 37 + (index + 1) * room - 12, y: 76 });

/**
 * One horizontal row of rewards, used by both kinds of cell; the caller chooses the place and the
 * width.
 */
const items = (place: { x: number; y: number; width: number }) =>
  list({ ...place, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() });

/**
 * A row of 146 with a gap of 6 lets four packs show in full in the list's 708, with part of a
 * fifth below. The button's x of 570 is the middle of the count under it, which runs from 480 to
 * 660.
 */
const pack = custom(
  'LimitShopCell',
  { width, height: 146 },
  {
    imgRow: image({ ...skins.row, width, height: 146 }),
    listItem: items({ x: 20, y: 20, width: 450 }),
    btnCharge: pushButton('', 'orange', { x: 570, y: 62, width: 170 }),
    count: label({
      x: 480,
      y: 106,
      width: 180,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
);

/**
 * Shared by the four texts that lie on one plate.
 */
const time = { fontSize: fontSize.small, color: textColor.onLacquer };

/**
 * The model's box has no size of its own: it is a point at (150, 276), and whatever is put into it
 * is scaled to 0.84. The texts on the plate share y 92, so a long remaining time can run into the
 * discount text at 446. Buttons get their words later, as the price differs by offer.
 */
const sale = custom(
  'FashionShopCell',
  { width, height: 300 },
  {
    imgBg: image({ width, height: 296 }),
    boxModel: box({ x: 150, y: 276, width: 0, height: 0, scaleX: 0.84, scaleY: 0.84 }),
    imgAdv: image({ x: 290, y: 14 }),
    imgTimes: image({ ...skins.coinPlate, x: 288, y: 86, width: 382, height: 32 }),
    labRestHead: label({ x: 304, y: 92, text: '剩余时间', ...time }),
    labRestT: label({ x: 388, y: 92, ...time }),
    labDiscT: label({ x: 446, y: 92, ...time }),
    labOrigCost: label({ x: 552, y: 92, width: 104, align: 'right', ...time }),
    listRwd: items({ x: 296, y: 120, width: 370 }),
    btnCombatView: smallButton('预 览', 'green', { x: 362, y: 262, width: 120 }),
    btnBuy: pushButton('', 'orange', { x: 560, y: 260, width: 180, height: 60 }),
  },
);

/** Packs that can be taken a few times in a period, and the skins and heroes that are sold for money. */
export class xiangoushangchengUI extends view(
  'xiangoushangcheng',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('限购商店', 750, 1030),
        tabLimitShopType: custom(
          'TabNav',
          { x: 37, y: 68, checkWithTag: true },
          each(['btnDay', 'btnWeek', 'btnMonth', 'btnFashion', 'btnCard'], (index) =>
            tabButton({ x: index * room, width: room, label: shops[index], tag: index }),
          ),
        ),
        imgTipDay: tabDot(0),
        imgTipWeek: tabDot(1),
        imgTipMon: tabDot(2),
        imgPage: image({ ...skins.paper, x: 26, y: 124, width: 698, height: 870 }),
        boxLimitShop: box(
          { x: 37, y: 136, width, height: 846 },
          {
            imgBg: image({ width, height: 130 }),
            labTimeHead: label({ x: 400, y: 88, text: '距离重置：', ...outlined }),
            labTime: label({ x: 512, y: 88, ...outlined }),
            listItem: list({ y: 138, width, height: 708, spaceY: 6, cell: pack }),
          },
        ),
        boxFashion: box(
          { x: 37, y: 136, width, height: 846, visible: false },
          {
            tabCamp: tab(
              {},
              each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5', 'item6'], (index) =>
                button({
                  ...skins.tabWide,
                  looks: 2,
                  x: index * campRoom,
                  width: campRoom - 4,
                  height: 46,
                  label: camps[index],
                  labelSize: 22,
                  labelColor: textColor.onLacquer,
                  selectedLabelColor: textColor.onPaperTitle,
                }),
              ),
            ),
            listFashion: list({ y: 56, width, height: 790, spaceY: 8, cell: sale }),
            ...emptyHint('labNoSale', '该阵营暂无出售，看看其他阵营吧', 400),
          },
        ),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
