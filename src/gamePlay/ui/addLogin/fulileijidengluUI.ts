/*
 * Lays out a login gift window: two tabs, a banner with the items of a day and the button to take
 * them, and seven day cells below. The day cells are fixed children named `box0` to `box6`, not a
 * list, because their two rows differ in length. One selection frame serves all seven and has no
 * place here, so it must be put over a day from outside this template.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import { inMiddle, pushButton, redDot, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Both rows of days are centred in this width: 43 to 667 and 122 to 588 each have their middle at
 * 355.
 */
const size = { width: 710, height: 840 } as const;

/**
 * Matched to `item0` and `item1` by index.
 */
const tabs = ['每日好礼', '限时特惠'];
/**
 * Also moves the second red dot, which keeps both dots 170 px from the left edge of their tab.
 */
const tabStep = 190;

/**
 * `selectBox` is 14 px larger both ways, for a rim of 7 px around a day. The steps in `placeOf`,
 * 158 and 182, are written out, so a larger day needs larger steps too.
 */
const daySize = { width: 150, height: 172 } as const;

/** Four days in the first row, three in the second. */
const placeOf = (index: number) =>
  index < 4 ? { x: 43 + index * 158, y: 420 } : { x: 122 + (index - 4) * 158, y: 602 };

/**
 * Just an empty container; the item itself has to be put into `ctn`.
 */
const item = custom(
  'IconGridNameCellL',
  { width: 106, height: 106 },
  { ctn: box({ width: 106, height: 106 }) },
);

/**
 * Handed straight to `each`, which supplies the index. The index decides nothing but the place:
 * `box4` gets x 122 and y 602, the start of the second row.
 */
const day = (index: number) =>
  custom(
    'AddLoginBox',
    { ...placeOf(index), ...daySize, input: 'on' },
    {
      imgRow: image({ ...skins.row, ...daySize }),
      imgligt: image({ skin: 'ui/leijidenglu/light.png', x: 0, y: 10 }),
      labDay: label({ y: 8, width: 150, align: 'center', color: textColor.onPaperTitle }),
      imgIcon: box({ x: 22, y: 34, width: 106, height: 106 }),
      imgGot: image({ skin: 'ui/baseUI/img_got.png', centerX: 0, y: 64 }),
      name: label({
        y: 144,
        width: 150,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.onPaper,
      }),
    },
  );

/** The gifts of the first seven days. */
export class fulileijidengluUI extends view(
  'fulileijidenglu',
  {
    ...windowFrame('登录好礼', size.width, size.height),
    tabAddLogin: tab(
      { x: 60, y: 70 },
      each(['item0', 'item1'], (index) =>
        tabButton({ ...skins.tabWide, x: index * tabStep, label: tabs[index] }),
      ),
    ),
    imgTipVip: redDot({ x: 230, y: 80 }),
    imgTipBuy: redDot({ x: 230 + tabStep, y: 80 }),
    imgPage: image({ ...skins.paper, x: 28, y: 124, width: 654, height: 682 }),
    imgBG: image({ x: 36, y: 132, width: 638, height: 270 }),
    lablday: label({ ...outlined, x: 66, y: 150, fontSize: fontSize.title }),
    Listitem: list({ x: 62, y: 242, width: 400, height: 106, spaceX: 12, cell: item }),
    btnGet: pushButton('', 'orange', { x: 562, y: 350 }),
    ...each(['box0', 'box1', 'box2', 'box3', 'box4', 'box5', 'box6'], day),
    selectBox: image({ ...skins.selected, width: 164, height: 186, input: 'off' }),
  },
  inMiddle(size.width, size.height),
) {}
