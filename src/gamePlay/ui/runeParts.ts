import { custom, image, label, list, type Props, rich } from '#engine';
import type { SkillBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Rune/SkillBox';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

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
            color: textColor.onLacquer,
            stroke: 3,
            strokeColor: textColor.outline,
          }),
        },
      ),
    },
  );
