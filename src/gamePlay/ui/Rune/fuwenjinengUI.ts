/*
 * Lays out a window that shows rune skills in a grid of four columns, under four tabs for their
 * grades, with one button to close the page off below.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import { inMiddle, pushButton, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize } from '../kit/theme';

/**
 * Matched by position to item0 to item3, so a new tab needs an entry in both arrays. item2 gets
 * the third label and x 2 * 145 = 290.
 */
const qualities = ['初 级', '中 级', '高 级', '超 级'];

/**
 * Four cells with three gaps of 9 take 587 of the list's 588, so the cell can't grow wider. The
 * third row starts at 2 * (156 + 8) = 328, and its ground of 150 ends at 478, just inside the
 * height of 482.
 */
const skillCell = custom(
  'SkillBox',
  { width: 140, height: 156 },
  {
    imgRow: image({ ...skins.row, width: 140, height: 150 }),
    icon: custom('EditorImg', { x: 25, y: 16, width: 90, height: 90 }),
    type: image({ x: 88, y: 2 }),
    name: label({ y: 114, width: 140, align: 'center', fontSize: fontSize.normal }),
  },
);

/** All skills of runes. */
export class fuwenjinengUI extends view(
  'fuwenjineng',
  {
    boxWindow: box(
      { width: 680, height: 760 },
      {
        ...windowFrame('符文技能', 680, 760),
        tabSkill: tab(
          { x: 50, y: 66 },
          each(['item0', 'item1', 'item2', 'item3'], (index) =>
            tabButton({ x: index * 145, label: qualities[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 32, y: 116, width: 616, height: 510 }),
        listSkill: list({
          x: 46,
          y: 130,
          width: 588,
          height: 482,
          columns: 4,
          spaceX: 9,
          spaceY: 8,
          cell: skillCell,
        }),
        btnSure: pushButton('确 定', 'orange', { x: 340, y: 676 }),
      },
    ),
  },
  inMiddle(680, 760),
) {}
