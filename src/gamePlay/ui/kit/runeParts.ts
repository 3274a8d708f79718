import { box, custom, image, label, list, type Props, rich, type SceneNode } from '#engine';
import type { SkillBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Rune/SkillBox';
import { emptyNote, smallButton, windowFrame } from './frames';
import { skins } from './skins';
import { fontSize, outlined, textColor } from './theme';

// What the windows of runes have in common, and the hero's slots for them.

const lineHeight = 34;

/** The lines of a rune, or of anything else with attributes, below one another. */
export const attrList = (x: number, y: number, width: number) =>
  list({
    x,
    y,
    width,
    cell: custom(
      'AttrCell',
      { width, height: lineHeight },
      {
        imgBG: image({ ...skins.attribute, width, height: lineHeight - 3 }),
        labName: label({ x: 12, y: 5, fontSize: 20, color: textColor.onPaperSoft }),
        labAttr: label({ x: 110, y: 5, fontSize: 20, color: textColor.onPaper }),
      },
    ),
  });

/** A skill with what it does; a tap on the icon tells more. */
export const skillRow = (width: number, place: Props<SkillBox> = {}) =>
  custom(
    'SkillBox',
    { width, height: 96, ...place },
    {
      imgRow: image({ ...skins.row, width, height: 92 }),
      icon: custom('EditorImg', { x: 12, y: 10, width: 70, height: 70 }),
      name: label({ x: 94, y: 12, fontSize: fontSize.normal }),
      desc: rich({ x: 94, y: 40, width: width - 104 }),
    },
  );

const rowSize = { width: 620, height: 142 } as const;

const skillName = custom(
  'SkillBox',
  { width: 130, height: 44 },
  {
    icon: custom('EditorImg', { width: 38, height: 38 }),
    name: label({ x: 46, y: 9, fontSize: 20 }),
  },
);

/** Place and size of a row of `choiceWindow`. */
export const choiceRow = (y: number) => ({ x: 40, y, ...rowSize });

/** What such a row shows: the icon with its name, the attributes and the skills, and a button. */
export const choiceParts = () => ({
  imgRow: image({ ...skins.row, width: rowSize.width, height: rowSize.height - 6 }),
  boxItem: custom(
    'IconGridNameCellL',
    { x: 13, y: 8, width: 110, height: 126, input: 'off' },
    {
      ctn: box({ x: 11, width: 106, height: 106, scaleX: 0.84, scaleY: 0.84 }),
      name: label({ y: 96, width: 110, align: 'center', fontSize: fontSize.small }),
    },
  ),
  attr: attrList(134, 16, 206),
  skill: list({ x: 350, y: 22, width: 130, height: 96, spaceY: 6, cell: skillName }),
  btnOper: smallButton('', 'yellow', { x: 546, y: 66 }),
});

/** A window that lists runes or gems for a place, and above them the one that is in it. */
export const choiceWindow = <N extends SceneNode>(title: string, row: (y: number) => N) => ({
  ...windowFrame(title, 700, 900),
  boxEquip: row(76),
  listBag: list({ x: 40, y: 76, ...rowSize, height: 780, cell: row(0) }),
  imgNothing: emptyNote({ y: 400 }),
});

/** One of the two slots of a hero: its record is a `RuneSlot`. */
export const runeSlot = (x: number, y: number, size = 106) =>
  custom(
    'RuinItem',
    { x, y, width: size, height: size },
    {
      ctn: image({ width: size, height: size }),
      imgLock: image(
        { skin: 'ui/baseUI/img_lock.png', centerX: 0, y: 26 },
        {
          labTip: label({
            centerX: 0,
            y: 46,
            fontSize: fontSize.small,
            ...outlined,
          }),
        },
      ),
    },
  );
