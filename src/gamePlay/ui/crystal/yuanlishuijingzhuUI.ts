/*
 * Lays out the crystal page with two tabs over two boxes of equal place and size. `boxCrystalLev`
 * holds the crystal with six heroes around it, the upgrade controls and the slots; `boxBufflev` is
 * an empty box of 674 by 800, the root size of `yuanlishuijingjiachengUI`. Neither starts hidden,
 * so the tab handling has to set both. `btnBreakLev` lies in the same strip as `boxUpgradeLev`,
 * 428 to 498, so breaking through and levelling up must not show together.
 */
import { box, custom, each, image, label, list, type Props, type Sprite, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { hidesBar, pushButton, redDot, roundButton, smallButton, tabButton } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Matched by index with the names `btnLev` and `btnBuff`, so both arrays need the same order. The
 * tabs start at 0 and 150 and are 146 wide; their red dots, 154 and 304, each lie 6 inside a tab's
 * right edge, counting the bar's own 14.
 */
const tabs = ['水晶等级', '星辰加成'];

/** Where the feet of the crystal's heroes stand, the farthest first. */
const places = [
  [152, 214],
  [522, 214],
  [74, 334],
  [226, 344],
  [448, 344],
  [600, 334],
] as const;

/**
 * Counts from 0, so `boxTopLev1` uses the first entry of `places`; an index above 5 has no entry
 * and would fail. The level text and its icon use the same entry: feet at 74, 334 put the label at
 * 24, 342, centred under them at 24 + 50 = 74, and the icon at 20, 337. Moving a hero therefore
 * takes one change in `places`. The order there also matters, as the nearer heroes come later and
 * so lie over the farther ones.
 */
const figure = (index: number): Props<Sprite> => ({
  x: places[index]![0],
  y: places[index]![1],
  scaleX: 0.42,
  scaleY: 0.42,
  input: 'off',
});

/**
 * Holds the parts for every state of a slot on top of each other: the hero, the plus sign, the
 * lock and the waiting time. The code that fills the cell has to show those that fit and hide the
 * rest. Six cells take exactly 6 * 112 = 672 and two rows 2 * 118 = 236, the size of `listSlot`,
 * which has no gaps; the space between slots comes from the 3 left free on each side of the 106.
 * Taps go to the cell, since the hero's icon has its input off.
 */
const slot = custom(
  'LCSlotCell',
  { width: 112, height: 118, input: 'on' },
  {
    imgSlot: image({ ...skins.slot, x: 3, width: 106, height: 106 }),
    boxCard: heroIcon({ x: 3, input: 'off' }),
    imgAddCard: image({ skin: 'ui/baseUI/btn_add.png', x: 34, y: 31, width: 44, height: 44 }),
    imgLock: image({ skin: 'ui/baseUI/img_lock.png', x: 27, y: 21, width: 58, height: 62 }),
    labCD: label({ y: 42, width: 112, align: 'center', fontSize: 20, ...outlined }),
    imgTipUnlock: redDot({ x: 100, y: 10 }),
  },
);

/** The level crystal, a page of the palace of heroes. */
export class yuanlishuijingzhuUI extends view(
  'yuanlishuijingzhu',
  {
    tabLevCrystalSys: custom(
      'TabNav',
      { x: 14, y: 10 },
      each(['btnLev', 'btnBuff'], (index) =>
        tabButton({ x: index * 150, width: 146, label: tabs[index] }),
      ),
    ),
    imgTipLev: redDot({ x: 154, y: 20 }),
    imgTipBuff: redDot({ x: 304, y: 20 }),
    btnStuff: smallButton('炼 药', 'green', { x: 556, y: 36 }),
    imgTipMakeStuff: redDot({ x: 616, y: 16 }),
    btnLevIntro: roundButton('btn_help.png', { x: 656, y: 36 }),
    boxCrystalLev: box(
      { x: 12, y: 66, width: 674, height: 800 },
      {
        imgCave: image({ skin: 'ui/yuanlishuijing/cave.png' }),
        boxLight: box({ x: 337, y: 150, scaleX: 0.62, scaleY: 0.62, input: 'off' }),
        imgCrystal: image({ skin: 'ui/yuanlishuijing/crystal.png', x: 247, y: 26 }),
        boxTopLev: box(
          { width: 674, height: 390, input: 'off' },
          {
            ...each(
              ['boxTopLev1', 'boxTopLev2', 'boxTopLev3', 'boxTopLev4', 'boxTopLev5', 'boxTopLev6'],
              (index) => box(figure(index)),
            ),
            ...each(
              ['labTopLev1', 'labTopLev2', 'labTopLev3', 'labTopLev4', 'labTopLev5', 'labTopLev6'],
              (index) =>
                label({
                  x: places[index]![0] - 50,
                  y: places[index]![1] + 8,
                  width: 100,
                  align: 'center',
                  fontSize: 18,
                  ...outlined,
                }),
            ),
            ...each(
              ['imgTopLev1', 'imgTopLev2', 'imgTopLev3', 'imgTopLev4', 'imgTopLev5', 'imgTopLev6'],
              (index) =>
                custom('EditorImg', {
                  x: places[index]![0] - 54,
                  y: places[index]![1] + 3,
                  width: 24,
                  height: 30,
                  baseUI: true,
                }),
            ),
          },
        ),
        imgLev: image(
          { ...skins.titleBar, x: 247, y: 282, width: 180, height: 52 },
          { labLev: label({ centerX: 0, centerY: 0, fontSize: fontSize.large, ...outlined }) },
        ),
        labMaxLev: label({
          y: 398,
          width: 674,
          align: 'center',
          fontSize: 20,
          color: textColor.onPaperSoft,
        }),
        btnBreakLev: pushButton('突 破', 'orange', { x: 337, y: 462 }),
        boxUpgradeLev: box(
          { y: 428, width: 674, height: 70 },
          {
            imgTool: pricePlate('imgLevTool', 'labLevToolNum', { x: 10, y: 12, width: 210 }),
            imgGold: pricePlate('imgLevGold', 'labLevGoldNum', { x: 230, y: 12, width: 226 }),
            btnLevUp: pushButton('升 级', 'green', { x: 566, y: 34 }),
          },
        ),
        imgSlots: image({ ...skins.row, y: 506, width: 674, height: 294 }),
        labSlots: label({ x: 20, y: 520, text: '水晶槽位', color: textColor.onPaperTitle }),
        labSlotNum: label({ x: 120, y: 520, color: textColor.onPaper }),
        btnSlotItem: pricePlate('imgSlotItem', 'labSlotItemNum', { x: 270, y: 510, width: 170 }),
        btnAddSlot: smallButton('解锁槽位', 'yellow', {
          x: 590,
          y: 532,
          height: 44,
          labelSize: 22,
        }),
        listSlot: list({ x: 1, y: 560, width: 672, height: 236, columns: 6, cell: slot }),
      },
    ),
    boxBufflev: box({ x: 12, y: 66, width: 674, height: 800, passThrough: true }),
  },
  { width: 698, height: 876 },
  hidesBar,
) {}
