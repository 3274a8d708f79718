/*
 * Lays out a tip about a hero: a fixed head with picture, stars and power, and below it a panel
 * that scrolls through attributes, skills, gear, fates and super skills. The sections are children
 * of a `vbox`, which sets them one under another, so the scrolling length follows from their
 * heights. Their own y values can't serve as final places: `boxFates` would reach from 780 to 946,
 * while `boxSuperSkill` starts at 800. `boxAttr` has no height of its own here, since its list of
 * attributes comes from the tip kit.
 */
import { box, custom, image, label, list, panel, vbox, view } from '#engine';
import { fateCell } from '../kit/fateParts';
import { smallButton } from '../kit/frames';
import { skillCell, starRow } from '../kit/heroParts';
import { fontSize, outlined, textColor } from '../kit/theme';
import {
  tipAttributes,
  tipClose,
  tipGround,
  tipMargin,
  tipPlate,
  tipView,
  tipWidth,
} from '../kit/tipParts';

/**
 * For the plain values in the head, which stand on the dark plate and need the outline to be
 * readable; the name there has its own style.
 */
const light = { fontSize: fontSize.normal, ...outlined } as const;

/**
 * Heads a section from inside its box, so a section that is hidden takes its title along. The
 * lists below it start at the same `tipMargin`, at y 44 or 46.
 */
const title = (text: string) =>
  label({ x: tipMargin, y: 8, text, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/**
 * The 118 in the width of `listEquip` is this width plus `spaceX` 6, written out there, so change
 * both together. Four cells need 4 * 112 + 3 * 6 = 466 of the 472, and two rows end at 44 + 224 =
 * 268 in a box of 278.
 */
const place = { width: 112, height: 112 } as const;

/**
 * The ground is 106 px in a cell of 112, so the middle of the gear lies 3 px left of the cell's
 * middle; `centerX: -3` puts the stars there (56 - 3 = 53). `labIndex` spans the ground alone for
 * the same reason.
 */
const gear = custom(
  'PartnerEquipBox',
  { ...place, input: 'on' },
  {
    ctn: image({ width: 106, height: 106 }),
    imgIcon: custom('EditorImg', { x: 9, y: 9, width: 88, height: 88 }),
    gem: custom('EditorImg', { x: 66, y: 6, width: 36, height: 36 }),
    star: starRow(18, { centerX: -3, y: 82 }),
    labIndex: label({
      y: 42,
      width: 106,
      align: 'center',
      fontSize: fontSize.normal,
      color: textColor.onLacquerSoft,
    }),
  },
);

/** A hero of somebody else. */
export class PK5UI extends view(
  'PK5',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 176 },
      {
        imgPlate: tipPlate(),
        imgQua: custom('EditorImg', { x: 38, y: 34, width: 106, height: 106, baseUI: true }),
        imgHead: custom('EditorImg', { x: 45, y: 37, width: 92, height: 92 }),
        imgType: custom('EditorImg', { x: 34, y: 28, width: 34, height: 43, baseUI: true }),
        labName: label({ x: 164, y: 32, fontSize: fontSize.large, color: textColor.onLacquer }),
        listStar: starRow(27, { x: 300, y: 32 }),
        labLev: label({ ...light, x: 164, y: 72 }),
        labType: label({ ...light, x: 240, y: 72 }),
        labGrade: label({ ...light, x: 306, y: 72 }),
        labPower: label({ ...light, x: 164, y: 110, text: '战力' }),
        labCP: label({ ...light, x: 220, y: 110 }),
      },
    ),
    pContain: panel(
      { y: 180, width: tipWidth, height: 700 },
      {
        boxContain: vbox(
          { width: tipWidth },
          {
            boxAttrTitle: box(
              { y: 180, width: tipWidth, height: 50 },
              {
                labAttrs: title('属性'),
                btnAttr: smallButton('详细', 'yellow', {
                  x: 470,
                  y: 20,
                  width: 92,
                  height: 42,
                  labelSize: 20,
                }),
              },
            ),
            boxAttr: box({ y: 230, width: tipWidth }, { listAttr: tipAttributes() }),
            boxSkills: box(
              { y: 330, width: tipWidth, height: 156 },
              {
                labSkills: title('技能'),
                listSkill: list({ x: tipMargin, y: 46, horizontal: true, cell: skillCell() }),
              },
            ),
            boxEquips: box(
              { y: 500, width: tipWidth, height: 278 },
              {
                labEquips: title('装备'),
                listEquip: list({
                  x: tipMargin,
                  y: 44,
                  width: 4 * 118,
                  columns: 4,
                  spaceX: 6,
                  cell: gear,
                }),
              },
            ),
            boxFates: box(
              { y: 780, width: tipWidth, height: 166 },
              {
                labFates: title('运势'),
                listFate: list({
                  x: tipMargin,
                  y: 44,
                  spaceX: 10,
                  horizontal: true,
                  cell: fateCell(),
                }),
              },
            ),
            boxSuperSkill: box(
              { y: 800, width: tipWidth, height: 150 },
              {
                labSuperSkills: title('绝学'),
                listSuperSkill: list({ x: tipMargin, y: 46, horizontal: true, cell: skillCell() }),
              },
            ),
          },
        ),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
