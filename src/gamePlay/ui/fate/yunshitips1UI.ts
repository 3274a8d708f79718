/*
 * Lays out the window in which a fortune is fed with others: its level and experience on top, its
 * present and next values side by side, then the filters and the list of food. The two bars share
 * one place, and barVal comes later, so the gold lies over the blue and the blue shows only where
 * it reaches further. The fortune on top takes just the ctn part of fateParts, without the rest.
 */
import { bar, box, checkBox, custom, each, image, label, list, rich, view } from '#engine';
import { fateParts } from '../kit/fateParts';
import { emptyNote, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { power } from '../kit/heroParts';
import { attrList } from '../kit/runeParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The two columns are set evenly in these 700: the left one starts at 32, and the right one ends
 * at 326 + 52 + 290 = 668, again 32 from the edge.
 */
const size = { width: 700, height: 850 } as const;

/** What each box chooses. */
const choices = [
  ['全选', textColor.onPaper],
  ['星屑', textColor.onPaper],
  ['绿色', '#3f9a68'],
  ['蓝色', '#4a6cc0'],
  ['紫色', '#8a52b4'],
  ['橙色', '#c07a2c'],
  ['红色', '#d0402c'],
] as const;

/**
 * Ten cells fill the list exactly: five across take 5 * 112 + 4 * 7 = 588, and two rows take 2 *
 * 132 + 4 = 268. The selection frame starts hidden.
 */
const foodCell = custom(
  'FateDevourGrid',
  { width: 112, height: 132, input: 'on' },
  {
    grid: custom('EditorImg', { x: 3, width: 106, height: 106, baseUI: true }),
    ctn: custom('EditorImg', { x: 10, y: 7, width: 92, height: 92, unloadedIcon: false }),
    lev: label({ y: 78, width: 112, align: 'center', fontSize: 18, ...outlined }),
    name: label({ y: 110, width: 112, align: 'center', fontSize: 18 }),
    select: image({ ...skins.selected, x: 3, width: 106, height: 106, visible: false }),
  },
);

/**
 * Shared by the present and the next values, so that both stay the same size.
 */
const column = { width: 290, height: 190 } as const;
/**
 * Takes 32 off the column, which gives 290 - 32 = 258. Built by a call for each column, so the
 * attributes on both sides line up for comparison.
 */
const lines = () => attrList(16, 92, column.width - 32);
/**
 * Has no text of its own; labLev and labLev2 are filled separately.
 */
const level = () =>
  label({ centerX: 0, y: 12, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/** One fortune devours others. */
export class yunshitips1UI extends view(
  'yunshitips1',
  {
    boxWindow: box(size, {
      ...windowFrame('运势吞噬', size.width, size.height),
      imgHead: image({ ...skins.dark, x: 30, y: 62, width: 640, height: 134 }),
      imgCtn: custom('EditorImg', { x: 46, y: 76, width: 106, height: 106, baseUI: true }),
      boxItem: custom(
        'FateGrid',
        { x: 46, y: 83, width: 106, height: 92, input: 'off' },
        { ctn: fateParts(106).ctn },
      ),
      labName: label({ x: 174, y: 76, fontSize: fontSize.large }),
      imgExp: image({ ...skins.barBack, x: 174, y: 116, width: 472, height: 34 }),
      barVal2: bar({ ...skins.barBlue, x: 178, y: 120, width: 464, height: 26 }),
      barVal: bar({ ...skins.barGold, x: 178, y: 120, width: 464, height: 26 }),
      htmlVal: rich({
        x: 174,
        y: 123,
        width: 472,
        style: { align: 'center', fontSize: 20, color: textColor.white, stroke: 3 },
      }),
      htmlSkill: rich({ x: 176, y: 160, width: 480, style: { fontSize: fontSize.small } }),
      boxNow: box(
        { x: 32, y: 206, ...column },
        {
          imgNow: image({ ...skins.row, ...column }),
          labLev: level(),
          boxCP: power({ x: 32, y: 42, scaleX: 0.9, scaleY: 0.9 }),
          listAttr1: lines(),
        },
      ),
      boxNext: box(
        { x: 326, y: 206, width: 342, height: 190 },
        {
          imgTo: image({ skin: 'ui/baseUI/arrow_right.png', x: 2, y: 72 }),
          boxThen: box(
            { x: 52, ...column },
            {
              imgThen: image({ ...skins.row, ...column }),
              labLev2: level(),
              boxAddCP: power({ x: 32, y: 42, scaleX: 0.9, scaleY: 0.9 }),
              listAttr2: lines(),
            },
          ),
        },
      ),
      boxRadio: box(
        { x: 36, y: 410, width: 640, height: 36 },
        each(['radio0', 'radio1', 'radio2', 'radio3', 'radio4', 'radio5', 'radio6'], (index) => {
          // The index runs from 0 to 6 and choices has seven entries, so the lookup finds one each
          // time. A new box needs a new entry in the same position, or taking it apart throws.
          const [text, labelColor] = choices[index]!;
          // Boxes start 91 apart and are 34 wide, which leaves 57 for a text of two characters at
          // size 20. The last starts at 546, inside the 640 of the row.
          return checkBox({
            skin: 'ui/baseUI/check.png',
            x: index * 91,
            width: 34,
            height: 34,
            label: text,
            labelSize: 20,
            labelColor,
            toggle: false,
          });
        }),
      ),
      imgBag: image({ ...skins.inset, x: 30, y: 456, width: 640, height: 284 }),
      listBag: list({
        x: 56,
        y: 464,
        width: 588,
        height: 268,
        spaceX: 7,
        spaceY: 4,
        horizontal: true,
        cell: foodCell,
      }),
      imgNil: emptyNote({ y: 500 }),
      imgLeft: image({ skin: 'ui/baseUI/arrow_left.png', x: 22, y: 576, width: 34, height: 34 }),
      imgRight: image({ skin: 'ui/baseUI/arrow_right.png', x: 644, y: 576, width: 34, height: 34 }),
      btnDevour: pushButton('吞 噬', 'red', { x: 350, y: 784 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
