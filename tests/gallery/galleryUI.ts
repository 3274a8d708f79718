/*
 * Lays out the controls of the engine on one page of 750 by 1334, in the states worth looking at.
 * Small helpers build controls with common looks, and plain objects group them by topic. The class
 * spreads these groups into a single view, so their keys become its members and must differ
 * between groups: a later one would replace an earlier one. The browser test clicks at fixed
 * coordinates, so moving a control here means changing them there.
 */
import {
  bar,
  box,
  button,
  checkBox,
  each,
  hbox,
  image,
  input,
  label,
  list,
  panel,
  rich,
  slider,
  tab,
  vbox,
  view,
} from '#engine';
import { tabButton } from '#src/gamePlay/ui/kit/frames';
import { skins } from '#src/gamePlay/ui/kit/skins';
import { fontSize, textColor } from '#src/gamePlay/ui/kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

const heading = (text: string, y: number) =>
  label({ text, x: 40, y, fontSize: fontSize.large, color: textColor.onPaperTitle });

/**
 * The extra properties come last and therefore win over the common ones.
 */
const push = (text: string, skin: string, props: { disabled?: boolean; gray?: boolean } = {}) =>
  button({
    skin: path(skin),
    label: text,
    labelSize: 28,
    labelStroke: 4,
    labelStrokeColor: textColor.outline,
    labelY: -3,
    ...props,
  });

const check = (text: string, props: { selected?: boolean; disabled?: boolean } = {}) =>
  checkBox({
    skin: path('check.png'),
    label: text,
    labelSize: fontSize.normal,
    labelColor: textColor.onPaper,
    ...props,
  });

/**
 * The value is a share from 0 to 1. The bar is inset by 4 on both sides of its back: 4 + 192 + 4 =
 * 200.
 */
const share = (value: number, skin: (typeof skins)['barRed'], y: number) =>
  box(
    { y },
    {
      ground: image({ ...skins.barBack, width: 200 }),
      bar: bar({ ...skin, x: 4, y: 4, width: 192, height: 16, value }),
    },
  );

/**
 * The selection frame stands out by 7 on each side of the cell, 106 + 2 * 7 = 120, and begins
 * hidden.
 */
const GridCell = box(
  { width: 106, height: 106 },
  {
    frame: image({ skin: path('icon1.png') }),
    labCount: label({
      right: 8,
      bottom: 6,
      fontSize: 20,
      color: '#ffffff',
      stroke: 3,
    }),
    selectBox: image({ ...skins.selected, x: -7, y: -7, width: 120, height: 120, visible: false }),
  },
);

/**
 * The ground leaves 4 of the 70 free, which separates the rows. Its middle is at 33 and not 35,
 * hence the labels' shift by -2.
 */
const RowCell = box(
  { width: 300, height: 70 },
  {
    ground: image({ ...skins.row, width: 300, height: 66 }),
    labName: label({ x: 20, centerY: -2, fontSize: 22, color: textColor.onPaper }),
    labValue: label({ right: 20, centerY: -2, fontSize: 22, color: textColor.good }),
  },
);

const buttons = {
  headButtons: heading('按钮', 100),
  rowButtons: hbox(
    { x: 40, y: 140, space: 12 },
    {
      btnOrange: push('确 定', 'sbtn_orange.png'),
      btnGreen: push('升 级', 'sbtn_green.png'),
      btnGray: push('灰 色', 'sbtn_blue.png', { gray: true }),
    },
  ),
  rowSmall: hbox(
    { x: 40, y: 218, space: 12 },
    {
      btnOff: push('不可用', 'sbtn_red.png', { disabled: true }),
      btnClose: button({ skin: path('btn_close.png') }),
      btnHelp: button({ skin: path('btn_help.png') }),
    },
  ),
};

/**
 * The disabled box starts selected, so that a click that wrongly took effect would be seen as a
 * lost tick.
 */
const choices = {
  headTab: heading('标签', 300),
  tabPages: tab({
    x: 40,
    y: 340,
    item: tabButton(),
    labels: ['道具', '装备', '碎片', '特殊', '宝石'],
  }),
  rowChecks: hbox(
    { x: 40, y: 420, space: 150 },
    {
      checkOff: check('自动战斗'),
      checkOn: check('跳过动画', { selected: true }),
      checkDead: check('不可选', { disabled: true, selected: true }),
    },
  ),
};

/**
 * The bars cover both ends, 0 and 1, and a sliver of 0.05, where a stretched skin is hardest to
 * draw. The text 20/50 repeats the slider's value and max by hand, because the handler writes it
 * only after a change. The input lies 15 inside its paper on either side: 430 + 15 = 445 and 260 -
 * 30 = 230.
 */
const values = {
  headBars: heading('进度', 480),
  boxBars: box(
    { x: 40, y: 520 },
    {
      bar0: share(0, skins.barJade, 0),
      bar1: share(0.05, skins.barGold, 34),
      bar2: share(0.5, skins.barRed, 68),
      bar3: share(1, skins.barBlue, 102),
    },
  ),
  sliderCount: slider({
    ...skins.sliderBack,
    x: 290,
    y: 520,
    width: 400,
    height: 40,
    thumbSkin: path('slider_knob.png'),
    max: 50,
    value: 20,
  }),
  labCount: label({ x: 290, y: 580, fontSize: 22, color: textColor.onPaper, text: '20/50' }),
  inputGround: image({ ...skins.inputPaper, x: 430, y: 570, width: 260, height: 50 }),
  inputName: input({
    x: 445,
    y: 570,
    width: 230,
    height: 50,
    fontSize: 22,
    color: textColor.onPaper,
    prompt: '请输入名字',
    maxChars: 8,
  }),
};

/**
 * Three cells and two gaps fill the grid's width exactly: 3 * 106 + 2 * 6 = 330. Its height of 300
 * cuts the third row, which would end at 330, so there is something to scroll. The panel is
 * likewise too low for its six lines, whose font sizes and gaps alone come to 6 * 22 + 5 * 6 = 162
 * against 106.
 */
const lists = {
  headLists: heading('列表与面板', 660),
  listGrid: list({
    x: 40,
    y: 700,
    width: 330,
    height: 300,
    columns: 3,
    spaceX: 6,
    spaceY: 6,
    selectEnable: true,
    cell: GridCell,
  }),
  listRows: list({ x: 395, y: 700, height: 300, cell: RowCell }),
  listAcross: list({ x: 40, y: 1015, width: 330, horizontal: true, spaceX: 6, cell: GridCell }),
  panelText: panel(
    { x: 395, y: 1015, width: 300, height: 106 },
    {
      boxText: vbox(
        { space: 6 },
        each(['text0', 'text1', 'text2', 'text3', 'text4', 'text5'], (index) =>
          label({ text: `第${index + 1}行：春眠不觉晓`, fontSize: 22, color: textColor.onPaper }),
        ),
      ),
    },
  ),
};

/**
 * The rich text mixes attributes, a style, a link and a picture in one line. The four labels grow
 * in size and outline together, from stroke 1 to 4, and each starts 4 higher than the one before,
 * from 1205 up to 1193, so that the larger letters stay roughly in line.
 */
const texts = {
  htmlText: rich({
    x: 40,
    y: 1140,
    width: 650,
    innerHTML:
      '<span color="#4a2d1b">获得 </span><span color="#489e0b" href="item">碧玉剑</span>' +
      `<span color="#4a2d1b"> ×3 </span><img src="${path('star.png')}"/>` +
      '<span style="color:#ffffff;font-size:30px;stroke:4;strokeColor:#7a2018"> 战力 +1280</span>',
  }),
  ...each(['labSmall', 'labNormal', 'labLarge', 'labTitle'], (index) =>
    label({
      text: '国士无双 99+',
      x: 40 + [0, 120, 270, 450][index]!,
      y: 1205 - index * 4,
      fontSize: [fontSize.small, fontSize.normal, fontSize.large, fontSize.title][index]!,
      color: '#ffe9a8',
      stroke: index + 1,
      strokeColor: '#5a1c12',
    }),
  ),
};

/** Every control in its states. */
export class galleryUI extends view(
  'gallery',
  {
    imgWindow: image({ ...skins.window, width: 750, height: 1334 }),
    imgTitle: image({ ...skins.titleBar, centerX: 0, y: 20, width: 420 }),
    labCaption: label({
      centerX: 0,
      y: 34,
      text: '控 件',
      fontSize: fontSize.title,
      color: textColor.onLacquer,
    }),
    ...buttons,
    ...choices,
    ...values,
    ...lists,
    ...texts,
  },
  { width: 750, height: 1334 },
) {
  /**
   * The second tab is chosen at the start, so the test's click on the third one, index 2, is a
   * real change. The handler keeps the label in step with the slider; its 50 has to match the
   * slider's max.
   */
  override setUp(): void {
    super.setUp();
    this.tabPages.selectedIndex = 1;
    this.sliderCount.changeHandler = (value) => {
      this.labCount.text = `${value}/50`;
    };
  }
}
