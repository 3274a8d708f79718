/*
 * Builds two pages for raising a hero's star: one that is paid for with heroes and material, and
 * one that is reached by four tasks. Both put the caller's place straight on the outer box and set
 * no size themselves, so the width that the centred rows depend on has to come from the caller.
 * Rows that compare old and new are hboxes, where the parts follow each other whatever the length
 * of their texts.
 */
import { type Box, box, custom, each, hbox, image, label, list, type Props } from '#engine';
import { pushButton, redDot, roundButton } from '../kit/frames';
import { poolCell, power, starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

// The pages of the screen of a hero on which it gets its next star.

const text = { fontSize: fontSize.normal, color: textColor.onPaper } as const;
/**
 * For captions. labTaskHint spreads this last, so a key added here, such as y or text, would win
 * over the one written there.
 */
const title = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
/**
 * For what the star brings: the new level cap, the skill hint and the gain of an attribute.
 */
const risen = { fontSize: fontSize.normal, color: textColor.good } as const;

/**
 * Used under two names on the star page. It carries no x or y because both uses stand in an hbox,
 * which sets the places.
 */
const arrow = image({ skin: 'ui/baseUI/arrow_right.png', width: 24, height: 26 });

/** A star at once: what it brings, the heroes and the material that it costs. */
export const starPage = (place: Props<Box>) =>
  box(place, {
    boxCP1: power({ x: 24, y: 14 }),
    boxLevels: hbox(
      { right: 30, y: 24, space: 10, valign: 'middle' },
      {
        labLevels: label({ ...title, text: '等级上限' }),
        labLev1: label(text),
        imgLevels: arrow,
        labLev2: label(risen),
      },
    ),
    imgStars: image({ ...skins.row, x: 24, y: 72, width: 702, height: 52 }),
    boxStars: hbox(
      { centerX: 0, y: 80, height: 36, space: 30, valign: 'middle' },
      { boxStar1: starRow(36), imgStar: arrow, boxStar2: starRow(36) },
    ),
    btnNextStar: roundButton('btn_help.png', { x: 692, y: 98 }),
    boxPar: hbox(
      { centerX: 0, y: 136, space: 14 },
      { labTipSkill: label(risen), labAttrName: label(title), labAttrUp: label(risen) },
    ),
    listCardStar: list({
      centerX: 0,
      y: 176,
      height: 166,
      horizontal: true,
      spaceX: 24,
      cell: poolCell(),
    }),
    btnMaterial: box(
      { x: 80, y: 386, width: 170, height: 72, input: 'on' },
      {
        imgStarCost: custom('EditorImg', { y: 4, width: 56, height: 56 }),
        labStarCost: label({ ...text, x: 64, y: 22 }),
      },
    ),
    btnUpStar: pushButton('升 星', 'orange', { x: 375, y: 422 }),
  });

/**
 * One value serves all four tasks, so anything that differs between them has to be filled in
 * later. Four cells with gaps of 20 take 4 * 150 + 3 * 20 = 660; a fifth would need 830.
 */
const taskCell = custom(
  'CardTaskBox',
  { width: 150, height: 128, input: 'on' },
  {
    imgBG: image(
      { ...skins.row, width: 150, height: 128 },
      {
        imgTaskSign: image({ skin: 'ui/yingxiong/task.png', x: 43, y: 12 }),
      },
    ),
    labTask: label({ y: 88, width: 150, align: 'center', ...text }),
    imgDone: image({ skin: 'ui/yingxiong/done.png', x: 92, y: -8 }),
    imgTip: redDot({ x: 142, y: 10 }),
  },
);

/** A star by tasks. */
export const taskPage = (place: Props<Box>) =>
  box(place, {
    boxCP2: power({ x: 24, y: 14 }),
    boxTaskHead: box(
      { centerX: 0, y: 92, width: 280, height: 110 },
      {
        imgTaskGround: image({ ...skins.slot, width: 106, height: 106 }),
        imgTaskIcon: custom('EditorImg', { x: 7, y: 7, width: 92, height: 92 }),
        imgTaskStar: image({ x: 136, y: 32, width: 43, height: 43 }),
        labTaskStar: label({ x: 188, y: 36, fontSize: fontSize.title, ...outlined }),
      },
    ),
    labTaskHint: label({ centerX: 0, y: 216, text: '完成全部任务即可升星', ...title }),
    boxTasks: hbox(
      { centerX: 0, y: 272, space: 20 },
      each(['box0', 'box1', 'box2', 'box3'], () => taskCell),
    ),
  });
