/*
 * Builds the upgrade window from top to bottom: the level box, an arrow, a second box of the same
 * shape, then the cost list and two buttons. labMax at y 360 falls inside the second box, which
 * spans 290 to 460, so the two would overlap if shown together. Names, descriptions and costs hold
 * no data here.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { costCell } from '../kit/cells';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The buttons at x 196 and 464 are each 134 from the middle of this width, 330; they do not follow
 * when it changes.
 */
const size = { width: 660, height: 820 } as const;

/**
 * Shared by both boxes and their row pictures, so the two levels stay alike. The width leaves
 * equal margins: 36 + 588 + 36 = 660. Each box adds only its own y.
 */
const level = { x: 36, width: 588, height: 170 } as const;

/** A unique skill: its level, the next one, and what that costs. */
export class tianfujinengUI extends view(
  'tianfujineng',
  {
    ...windowFrame('绝学升级', size.width, size.height),
    box1: box(
      { ...level, y: 76 },
      {
        imgBox1: image({ ...skins.row, width: level.width, height: level.height }),
        imgIcon1: custom('EditorImg', { x: 22, y: 32, width: 98, height: 98 }),
        labName1: label({ x: 144, y: 20, fontSize: fontSize.large }),
        htmlDesc1: rich({ x: 144, y: 62, width: 424 }),
      },
    ),
    imgDown: image({ skin: 'ui/baseUI/arrow_down.png', centerX: 0, y: 254 }),
    box2: box(
      { ...level, y: 290 },
      {
        imgBox2: image({ ...skins.row, width: level.width, height: level.height }),
        imgIcon2: custom('EditorImg', { x: 22, y: 32, width: 98, height: 98 }),
        labName2: label({ x: 144, y: 20, fontSize: fontSize.large }),
        htmlDesc2: rich({ x: 144, y: 62, width: 424 }),
      },
    ),
    labMax: label({
      centerX: 0,
      y: 360,
      text: '已达最高等级',
      fontSize: fontSize.large,
      color: textColor.onPaperSoft,
    }),
    labCost: label({
      centerX: 0,
      y: 480,
      text: '升级消耗',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    listCost: list({ centerX: 0, y: 514, height: 164, horizontal: true, cell: costCell() }),
    btnReset: pushButton('重 置', 'blue', { x: 196, y: 734 }),
    btnUp: pushButton('升 级', 'orange', { x: 464, y: 734 }),
  },
  inMiddle(size.width, size.height),
) {}
