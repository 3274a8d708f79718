/*
 * Builds the learning window: a grid of skills to select from above, the details of one skill in
 * the middle, then its costs and the learn button. The detail picture repeats the layering of a
 * grid cell, with the icon 9 pixels right of and below the quality frame in both.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { costCell } from '../kit/cells';
import { inMiddle, pushButton, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize } from '../kit/theme';

/**
 * The button takes its x from this width, but the grounds and the grid are placed by hand: 32 +
 * 626 + 32 = 690.
 */
const size = { width: 690, height: 960 } as const;

/**
 * The width fits the grid exactly: 5 cells of 112 and 4 gaps of 10 make 600. selectBox is 106
 * high, as tall as the quality frame, so the name at y 112 stays outside it. Its frame picture is
 * larger and reaches 4 pixels beyond the cell on either side, within the gap of 10.
 */
const offer = custom(
  'SkillLearnBox',
  { width: 112, height: 142 },
  {
    quality: custom('EditorImg', { x: 3, width: 106, height: 106, baseUI: true }),
    icon: custom('EditorImg', { x: 12, y: 9, width: 88, height: 88 }),
    // The frame alone is hard to see on paper.
    selectBox: box(
      { width: 112, height: 106 },
      {
        imgFrame: image({ ...skins.selected, x: -4, y: -7, width: 120, height: 120 }),
        imgTick: image({ skin: 'ui/yingxiong/ticked.png', x: 64, y: 62, width: 44, height: 44 }),
      },
    ),
    state: image({ skin: 'ui/yingxiong/suits.png', x: 4, y: 4 }),
    tip: redDot({ x: 104, y: 8 }),
    name: label({ y: 112, width: 112, align: 'center', fontSize: fontSize.small }),
  },
);

/** The unique skills that a hero can learn. */
export class tianfulingwuUI extends view(
  'tianfulingwu',
  {
    ...windowFrame('领悟绝学', size.width, size.height),
    imgPage: image({ ...skins.row, x: 32, y: 72, width: 626, height: 370 }),
    listSkill: list({
      x: 45,
      y: 90,
      width: 600,
      height: 340,
      columns: 5,
      spaceX: 10,
      spaceY: 14,
      selectEnable: true,
      cell: offer,
    }),
    imgDetail: image({ ...skins.row, x: 32, y: 458, width: 626, height: 190 }),
    imgQuality: custom('EditorImg', { x: 52, y: 484, width: 106, height: 106, baseUI: true }),
    imgIcon: custom('EditorImg', { x: 61, y: 493, width: 88, height: 88 }),
    labName: label({ x: 182, y: 480, fontSize: fontSize.large }),
    htmlDesc: rich({ x: 182, y: 520, width: 450 }),
    listCost: list({ centerX: 0, y: 664, height: 164, horizontal: true, cell: costCell() }),
    btnLearn: pushButton('领 悟', 'orange', { x: size.width / 2, y: 874 }),
  },
  inMiddle(size.width, size.height),
) {}
