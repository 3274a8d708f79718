/*
 * Lays out the full-screen notice after a star is gained: old and new head, the level cap, the
 * attributes, the skills and a closing hint. The first part, imgAll, is fully transparent but
 * takes input over the whole 750 by 1334, so a tap beside the other parts still lands on the view.
 * boxSkill and listSkill stand at the same height and are both centred, so they would overlap if
 * shown together.
 */
import { box, custom, hbox, image, label, list, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { headCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const light = { fontSize: fontSize.large, ...outlined } as const;
/**
 * The colour follows the spread, so it wins over one that outlined may bring.
 */
const risen = { ...light, color: textColor.goodLight } as const;

/**
 * For the hboxes of heads and skills, which place it. The rows of numbers use a smaller one with a
 * fixed place.
 */
const arrow = image({ skin: 'ui/baseUI/arrow_right.png', width: 34, height: 38 });

/**
 * Size of a line of numbers, shared by boxLevels and the attribute cells. boxLevels ends at 604 +
 * 44 = 648 and the list starts at 652, the same gap of 4 as between its cells, so all lines read
 * as one table.
 */
const row = { width: 480, height: 44 } as const;

/**
 * Repeats the columns of boxLevels: the old value ends at 150 + 110 = 260, the arrow starts at
 * 290, the new value at 338. Move a column in both or the table breaks.
 */
const attribute = box(row, {
  imgBG: image({ ...skins.strip, ...row }),
  labName: label({ ...light, x: 46, y: 8, color: textColor.onLacquerSoft }),
  labAttr: label({ ...light, x: 150, y: 8, width: 110, align: 'right' }),
  imgArrow: image({ skin: 'ui/baseUI/arrow_right.png', x: 290, y: 9, width: 24, height: 26 }),
  labNew: label({ ...risen, x: 338, y: 8 }),
});

const skill = box(
  { width: 92, height: 92 },
  {
    imgIcon: custom('EditorImg', { width: 84, height: 84 }),
    labLev: label({ ...light, x: 20, y: 56, width: 58, align: 'right' }),
  },
);

/** What a new star has brought; a tap anywhere closes it. */
export class shengxingchenggongUI extends view(
  'shengxingchenggong',
  {
    imgAll: image({ ...skins.shade, width: 750, height: 1334, alpha: 0, input: 'on' }),
    imgRays: image({ skin: 'ui/baseUI/rays.png', centerX: 0, y: 160 }),
    imgBand: image({ skin: 'ui/baseUI/band.png', y: 380, width: 750, height: 640 }),
    imgTitle: image({ skin: 'ui/baseUI/art_chenggong.png', centerX: 0, y: 320 }),
    boxHeads: hbox(
      { centerX: 0, y: 436, space: 60, valign: 'middle' },
      { boxOld: headCell({}), imgHeads: arrow, boxNew: headCell({}) },
    ),
    boxLevels: box(
      { ...row, centerX: 0, y: 604 },
      {
        imgLevels: image({ ...skins.strip, ...row }),
        labLevels: label({
          ...light,
          x: 46,
          y: 8,
          text: '等级上限',
          color: textColor.onLacquerSoft,
        }),
        labLev1: label({ ...light, x: 150, y: 8, width: 110, align: 'right' }),
        imgLevelArrow: image({
          skin: 'ui/baseUI/arrow_right.png',
          x: 290,
          y: 9,
          width: 24,
          height: 26,
        }),
        labLev2: label({ ...risen, x: 338, y: 8 }),
      },
    ),
    listAttrs: list({
      centerX: 0,
      y: 652,
      width: row.width,
      height: 190,
      spaceY: 4,
      cell: attribute,
    }),
    boxSkill: hbox(
      { centerX: 0, y: 860, space: 30, valign: 'middle' },
      {
        imgSkill1: custom('EditorImg', { width: 84, height: 84 }),
        labSkillLev1: label(light),
        imgSkillArrow: arrow,
        imgSkill2: custom('EditorImg', { width: 84, height: 84 }),
        labSkillLev2: label(risen),
      },
    ),
    listSkill: list({ centerX: 0, y: 860, height: 92, horizontal: true, spaceX: 14, cell: skill }),
    labClose: label({
      centerX: 0,
      y: 1060,
      text: '点击任意处继续',
      ...outlined,
      fontSize: fontSize.normal,
    }),
  },
  inMiddle(750, 1334),
) {}
