/*
 * Declares the layouts of the widgets page and of the small popup window, without any behaviour.
 * The contents of the four tabs are built first as separate boxes and then placed in widgetsUI
 * under the names that WidgetsPage lists in boxes. The child names are the contract with the code:
 * WidgetsPage and Popup reach labels, buttons and boxes by them. Texts that are left blank here
 * are filled when the window opens.
 */
import { box, button, custom, each, image, input, label, rich, script, view } from '#engine';
import { itemCell, pricePlate } from '#src/gamePlay/ui/kit/cells';
import { pushButton, smallButton, tabButton, titleBar } from '#src/gamePlay/ui/kit/frames';
import { skins } from '#src/gamePlay/ui/kit/skins';
import { fontSize, textColor } from '#src/gamePlay/ui/kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

/**
 * Without text the label starts blank, for a value that is written later.
 */
const line = (x: number, y: number, text = '') =>
  label({ x, y, text, fontSize: fontSize.normal, color: textColor.onPaper });

/**
 * Shared by the four tab boxes, which therefore lie on the same spot and start hidden; showing two
 * at once would draw one over the other. The area begins 2 below imgPage and ends 2 above its
 * lower edge.
 */
const page = { x: 40, y: 910, width: 670, height: 210, visible: false };

/**
 * Two columns built from parallel lists: captions at x 24, values at x 130. Rows are 42 apart, so
 * index 3 stands at 24 + 3 * 42 = 150 in both. Reordering one list without the others would put a
 * value beside the wrong caption.
 */
const timers = box(page, {
  ...each(['down', 'up', 'clock', 'units'], (index) =>
    line(24, 24 + index * 42, ['倒计时', '正计时', '时钟', '剩余'][index]),
  ),
  ...each(['labDown', 'labUp', 'labClock', 'labUnits'], (index) => line(130, 24 + index * 42)),
});

/**
 * Starts empty; showTexts writes the markup and listens for its links. The text area ends at 20 +
 * 170 = 190, inside the 210 of the page.
 */
const texts = box(page, { html: rich({ x: 24, y: 20, width: 620, height: 170 }) });

/**
 * The icon is 72 wide and the two lines start at 86, which leaves 14 between. Both lines are blank
 * because the page supplies the skill through dataSource.
 */
const skill = custom(
  'SkillGrid',
  { x: 470, y: 20, width: 200, height: 80 },
  {
    icon: custom('EditorImg', { width: 72, height: 72 }),
    name: line(86, 8),
    level: line(86, 40),
  },
);

/**
 * The two plates are 210 wide and start at 24 and 244, so 10 stays free between them. The two
 * CoinIcon scripts are set up in different ways, one by a coin type and one by an item id. In the
 * flipper the label runs from 44 to 44 + 142 = 186, exactly where the right arrow begins.
 */
const costs = box(page, {
  cost1: pricePlate('imgCost1', 'labCost1', { x: 24, y: 20, width: 210 }),
  cost2: pricePlate('imgCost2', 'labCost2', { x: 244, y: 20, width: 210 }),
  coin: image({ x: 24, y: 84, width: 60, height: 60 }, {}, [script('CoinIcon', { _coinType: 2 })]),
  item: image({ x: 100, y: 84, width: 60, height: 60 }, {}, [
    script('CoinIcon', { _itemID: 201014 }),
  ]),
  reward: itemCell({ x: 190, y: 70 }),
  skill,
  flipper: custom(
    'Flipper',
    { x: 400, y: 120, width: 230, height: 48 },
    {
      btnPre: button({ skin: path('arrow_left.png') }),
      labTxt: label({
        x: 44,
        y: 8,
        width: 142,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
      btnNext: button({ x: 186, skin: path('arrow_right.png') }),
    },
  ),
});

/**
 * The input is set in by 14 on both sides of its ground: 24 + 14 = 38, and 300 - 28 = 272. labTip
 * starts at the same x, over the input, and the page binds the two together. boxFrom and boxTo are
 * the ends of the flight that btnFly starts, both the size of a full cell.
 */
const fields = box(page, {
  ground: image({ ...skins.inputPaper, x: 24, y: 24, width: 300, height: 52 }),
  inputName: input({
    x: 38,
    y: 24,
    width: 272,
    height: 52,
    fontSize: fontSize.normal,
    color: textColor.onPaper,
  }),
  labTip: label({
    x: 38,
    y: 36,
    text: '写点什么……',
    fontSize: fontSize.normal,
    color: textColor.onPaperSoft,
  }),
  boxFrom: box({ x: 360, y: 24, width: 106, height: 106 }),
  boxTo: box({ x: 540, y: 24, width: 106, height: 106 }),
  btnFly: smallButton('飞过去', 'green', { x: 100, y: 130 }),
});

/** Every widget of the screens that is more than a control of the engine. */
export class widgetsUI extends view(
  'widgets',
  {
    imgWindow: image({ ...skins.window, width: 750, height: 1334 }),
    boxTitle: box({ centerX: 0, y: 36, width: 360 }, { imgTitle: titleBar('组 件') }),
    boxCells: box({ x: 40, y: 110 }),
    tabPages: custom(
      'TabNav',
      { x: 40, y: 854 },
      {
        item0: tabButton({ label: '计时', x: 0 }),
        item1: tabButton({ label: '文字', x: 134 }),
        item2: tabButton({ label: '费用', x: 268 }),
        item3: tabButton({ label: '输入', x: 402 }),
      },
    ),
    imgPage: image({ ...skins.paper, x: 40, y: 908, width: 670, height: 214 }),
    boxTimers: timers,
    boxTexts: texts,
    boxCosts: costs,
    boxFields: fields,
    btnPopup: pushButton('弹 窗', 'orange', { x: 135, y: 1180 }),
    btnMessage: pushButton('飘 字', 'blue', { x: 335, y: 1180 }),
    btnShake: pushButton('震 动', 'red', { x: 535, y: 1180 }),
    btnGray: pushButton('灰 色', 'green', { x: 135, y: 1250, gray: true }),
    imgBlink: image({ skin: path('img_red_dot.png'), x: 640, y: 1165 }),
  },
  { width: 750, height: 1334 },
) {}

/** A small window with a way to the next one. */
export class popupUI extends view(
  'popup',
  {
    imgBg: image({ ...skins.dialog, width: 520, height: 360 }),
    labTitle: label({
      centerX: 0,
      y: 34,
      fontSize: fontSize.title,
      color: textColor.onPaperTitle,
    }),
    labText: label({
      x: 60,
      y: 110,
      width: 400,
      height: 90,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    btnNext: smallButton('再开一个', 'green', { x: 160, y: 270 }),
    btnClose: smallButton('关 闭', 'yellow', { x: 360, y: 270 }),
  },
  { width: 520, height: 360, x: 115, y: 420 },
) {}
