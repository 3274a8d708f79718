/*
 * Lays out the rune window, in which a single row at the top and the rows of the list come from
 * the same builder, runeRow.
 */
import { box, custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from './frames';
import { attrList } from './runeParts';
import { skins } from './skins';
import { fontSize } from './theme';

const width = 620;
/**
 * The row's picture is 6 pixels lower than this, which keeps a gap between neighbours in the list.
 */
const height = 142;

/**
 * Two of these fit the skill list of a row: 2 * 44 + 6 = 94 of its 96 pixels.
 */
const skillName = custom(
  'SkillBox',
  { width: 130, height: 44 },
  {
    icon: custom('EditorImg', { width: 38, height: 38 }),
    name: label({ x: 46, y: 9, fontSize: 20 }),
  },
);

/**
 * Each call makes a new row. The y is for the row that stands alone; the list's cell keeps 0.
 */
const runeRow = (y = 0) =>
  custom(
    'RuneBagBox',
    { x: 40, y, width, height },
    {
      imgRow: image({ ...skins.row, width, height: height - 6 }),
      boxItem: custom(
        'IconGridNameCellL',
        { x: 8, y: 8, width: 110, height: 126, input: 'off' },
        {
          ctn: box({ x: 11, width: 106, height: 106, scaleX: 0.84, scaleY: 0.84 }),
          name: label({ y: 96, width: 110, align: 'center', fontSize: fontSize.small }),
        },
      ),
      attr: attrList(128, 16, 206),
      skill: list({ x: 346, y: 22, width: 130, height: 96, spaceY: 6, cell: skillName }),
      btnOper: smallButton('', 'yellow', { x: 546, y: 66 }),
    },
  );

/** The runes for a hero's slot. */
export class fuwenbeibaoUI extends view(
  'fuwenbeibao',
  {
    boxWindow: box(
      { width: 700, height: 900 },
      {
        ...windowFrame('选择符文', 700, 900),
        boxEquip: runeRow(76),
        listBag: list({ x: 40, y: 76, width, height: 780, cell: runeRow() }),
        imgNothing: emptyNote({ y: 400 }),
      },
    ),
  },
  inMiddle(700, 900),
) {}
