/*
 * Builds the full screen of one hero from two halves that share one measure. The lower box holds
 * the tabs and five page boxes, all starting below the tabs at the same spot; the arena with the
 * figure and its worn items stands exactly on top of that box, because its bottom is the same
 * pageHeight + tabHeight. Fate and skill are declared as empty boxes, while base, star and task
 * bring their content from other modules. The head and the share panel are built apart and set
 * into the tree, the panel last so that it lies above the rest.
 */
import { box, button, custom, each, image, label, type Props, tab, view } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { blackGround, hidesBar, redDot, roundButton, tabButton, wholeScreen } from '../kit/frames';
import { starRow } from '../kit/heroParts';
import { runeSlot } from '../kit/runeParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { basePage, pageHeight, pageWidth } from './heroPages';
import { starPage, taskPage } from './heroStarPages';

const path = (name: string) => `ui/yingxiong/${name}`;

const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * Read by index alongside btnBase, btnStar, btnFate and btnSkill, so both lists need the same
 * order and length.
 */
const tabNames = ['信 息', '升 星', '运 势', '绝 学'];
/**
 * Also places the red dots, which are children of boxPage and not of the tab bar that starts at x
 * 14. The star dot has x 2 * 123 + 4 = 250, which is 10 inside the right edge of the second tab at
 * 14 + 246 = 260.
 */
const tabWidth = 123;
/**
 * Every page starts at this y. The paper behind them starts 4 higher and is 4 taller, so it
 * reaches under the tabs and still ends at the lower edge of boxPage.
 */
const tabHeight = 58;

/** The hero stands above the pages: as far above the lower edge on every screen. */
const arena = { width: 750, height: 640, bottom: pageHeight + tabHeight } as const;

/** The columns of cells on both sides of the hero. */
const cellSize = 96;
/**
 * With cellStep this gives the rows y 24, 134, 244 and 354. The rune slots, their dots and
 * btnFeature work out their y from the same two numbers, so they follow a change.
 */
const cellTop = 24;
/**
 * Has to stay above cellSize for the cells not to overlap: 110 - 96 leaves a gap of 14.
 */
const cellStep = 110;
const leftCells = 18;
/**
 * Mirrors the left column: 750 - 96 - 18 = 636, and a cell there ends at 732, again 18 from the
 * edge.
 */
const rightCells = 750 - cellSize - leftCells;

/**
 * x and y name the middle of the button. That is why btnFeature adds half a cell to both: 636 + 48
 * = 684 and 24 + 330 + 48 = 402 put it in the middle of the fourth place on the right. place is
 * spread last and can override the skin.
 */
const knobButton = (picture: string, place: Props<ScaleButton>) =>
  custom('ScaleButton', { ...byMiddle, skin: path(picture), ...place });

/**
 * column is an x in pixels, while row is an index from 0: wornPlace(636, 1) gives x 636 and y 134.
 * Input is on for the cell and off for the ctn box inside it, so a touch is meant for the cell as
 * a whole.
 */
const wornPlace = (column: number, row: number) =>
  ({
    x: column,
    y: cellTop + row * cellStep,
    width: cellSize,
    height: cellSize,
    input: 'on',
  }) as const;

/** The picture of an empty slot, and what lies over it. */
const wornParts = (picture: string) => ({
  imgSlot: image({ skin: path(picture) }),
  ctn: box({ width: cellSize, height: cellSize, input: 'off' }),
  expire: image({
    skin: 'ui/baseUI/tx_xian.png',
    x: 4,
    y: 4,
    width: 30,
    height: 30,
    visible: false,
  }),
  tip: redDot({ x: cellSize - 10, y: 10 }),
});

/**
 * The gem follows the common parts and so lies over the item. It fills the lower right corner: 58
 * + 38 = 96 is the full width of the cell.
 */
const gearCell = (picture: string, column: number, row: number) =>
  custom('CardEquipGrid', wornPlace(column, row), {
    ...wornParts(picture),
    gem: image({ x: 58, y: 56, width: 38, height: 38 }),
  });

/** Name, title, camp and job. The texts stand above the announcements that pass. */
const head = box(
  { top: 0, width: 750, height: 116, passThrough: true },
  {
    imgHeadStrip: image({ skin: path('head_strip.png') }),
    imgIcon: custom('EditorImg', { x: 18, y: 22, width: 68, height: 68, baseUI: true }),
    labName: label({ x: 98, y: 14, fontSize: 28, ...outlined }),
    labTitle: label({ x: 90, y: 50, fontSize: fontSize.normal, color: textColor.onLacquerSoft }),
    imgJob: custom('EditorImg', { x: 282, y: 30, width: 36, height: 36, baseUI: true }),
    labJob: label({ x: 324, y: 37, fontSize: fontSize.normal, ...outlined }),
    btnLock: button({ ...byMiddle, x: 476, y: 48, skin: path('btn_lock.png'), looks: 2 }),
    btnShare: knobButton('btn_share.png', { x: 546, y: 48 }),
    btnComment: knobButton('btn_comment.png', { x: 616, y: 48 }),
    btnLegend: knobButton('btn_legend.png', { x: 476, y: 48 }),
    imTipLegend: redDot({ x: 498, y: 26 }),
    btnClose: roundButton('btn_close.png', { x: 706, y: 48 }),
  },
);

/**
 * Starts hidden. The buttons are anchored at their middle, at x 115 of 230 and at y 42, 103 and
 * 164, so the last one ends at 190 within the height of 206. Each caption is picked by the index
 * of its button's name; the ! holds because there are three names and three captions, and a fourth
 * name would need a fourth caption.
 */
const channels = box(
  { top: 92, right: 90, width: 230, height: 206, visible: false },
  {
    imgShare: image({ ...skins.dark, width: 230, height: 206 }),
    ...each(['btnShare1', 'btnShare2', 'btnShare3'], (index) =>
      custom('ScaleButton', {
        ...byMiddle,
        x: 115,
        y: 42 + index * 61,
        skin: 'ui/baseUI/sbtn_green1.png',
        width: 180,
        height: 52,
        label: ['跨服频道', '世界频道', '家族频道'][index]!,
        labelSize: 24,
        labelStroke: 4,
        labelY: -2,
      }),
    ),
  },
);

/** The screen of one hero: the figure, what it wears, and a page for each way to make it stronger. */
export class yingxiongxinxiUI extends view(
  'yingxiongxinxi',
  {
    imgAdptBg: blackGround(),
    imgBg: image({ centerX: 0, bottom: 505, width: 840, height: 1120 }),
    boxArena: box(
      { ...arena, passThrough: true },
      {
        imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 225, y: 522, width: 300, height: 76 }),
        // The figure stands on its zero point.
        boxModel: box({ x: 375, y: 562, width: 0, height: 0, scaleX: 1.7, scaleY: 1.7 }),
        boxWorn: box(
          { width: 750, height: 640, passThrough: true },
          {
            boxEquip0: gearCell('slot_equip.png', leftCells, 0),
            boxEquip1: gearCell('slot_armor.png', leftCells, 1),
            boxEquip4: runeSlot(leftCells, cellTop + 2 * cellStep, cellSize),
            boxEquip6: custom('JewelEquipGrid', wornPlace(leftCells, 3), {
              ...wornParts('slot_jewel.png'),
              lock: image({ skin: 'ui/baseUI/img_lock.png', centerX: 0, centerY: 0 }),
            }),
            boxEquip3: gearCell('slot_helmet.png', rightCells, 0),
            boxEquip2: gearCell('slot_boots.png', rightCells, 1),
            boxEquip5: runeSlot(rightCells, cellTop + 2 * cellStep, cellSize),
            imgTipRune0: redDot({ x: leftCells + 90, y: cellTop + 2 * cellStep + 8 }),
            imgTipRune1: redDot({ x: rightCells + 90, y: cellTop + 2 * cellStep + 8 }),
          },
        ),
        btnFeature: knobButton('slot_skin.png', {
          x: rightCells + cellSize / 2,
          y: cellTop + 3 * cellStep + cellSize / 2,
        }),
        btnPrev: roundButton('arrow_left.png', { x: 154, y: 300, width: 70, height: 70 }),
        btnNext: roundButton('arrow_right.png', { x: 596, y: 300, width: 70, height: 70 }),
        imgLevel: image(
          { ...skins.coinPlate, x: 18, y: 584, width: 150, height: 42 },
          {
            labLevelName: label({ x: 20, y: 10, text: '等级', fontSize: 20, ...outlined }),
            labLevel: label({ x: 74, y: 21, anchorY: 0.5, fontSize: fontSize.large, ...outlined }),
          },
        ),
        listStar: starRow(43, { centerX: 0, y: 584 }),
        imgIns: image(
          { skin: path('tier.png'), x: 682, y: 590, ...byMiddle },
          {
            labIns: label({
              width: 84,
              height: 84,
              align: 'center',
              valign: 'middle',
              leading: -2,
              fontSize: 24,
              ...outlined,
            }),
          },
        ),
      },
    ),
    boxHead: head,
    boxPage: box(
      { bottom: 0, width: pageWidth, height: pageHeight + tabHeight },
      {
        tabType: tab(
          { x: 14 },
          each(['btnBase', 'btnStar', 'btnFate', 'btnSkill'], (index) =>
            tabButton({ label: tabNames[index], x: index * tabWidth, width: tabWidth }),
          ),
        ),
        imgTipStar: redDot({ x: 2 * tabWidth + 4, y: 14 }),
        imgTipFate: redDot({ x: 3 * tabWidth + 4, y: 14 }),
        imgTipSkill: redDot({ x: 4 * tabWidth + 4, y: 14 }),
        imgPage: image({
          ...skins.paper,
          y: tabHeight - 4,
          width: pageWidth,
          height: pageHeight + 4,
        }),
        boxBase: basePage({ y: tabHeight }),
        boxStar: starPage({ y: tabHeight, width: pageWidth, height: pageHeight }),
        boxTask: taskPage({ y: tabHeight, width: pageWidth, height: pageHeight }),
        boxFate: box({ y: tabHeight, width: pageWidth, height: pageHeight, passThrough: true }),
        boxSkill: box({ y: tabHeight, width: pageWidth, height: pageHeight, passThrough: true }),
      },
    ),
    boxShare: channels,
  },
  wholeScreen,
  hidesBar,
) {}
