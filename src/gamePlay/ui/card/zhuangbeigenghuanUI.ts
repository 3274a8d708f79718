/*
 * Lays out the window for choosing equipment, with one row for the worn item and a list of
 * candidates. Both use the same cell type and the same common parts and differ in their button:
 * drop takes an item off, use puts one on. The row and the list start from the same choiceRow(76),
 * so code that shows both has to part them.
 */
import { box, custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { attrList, choiceRow } from '../kit/runeParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Called just for its size, so the row picture in rowParts follows the size the kit gives its
 * rows.
 */
const { width, height } = choiceRow(0);

/**
 * A function, so the worn row and the list cell each get parts of their own.
 */
const rowParts = () => ({
  imgRow: image({ ...skins.row, width, height: height - 6 }),
  boxItem: custom(
    'IconGridNameCellL',
    { x: 16, y: 15, width: 106, height: 106, input: 'on' },
    { ctn: box({ width: 106, height: 106, input: 'off' }) },
  ),
  tip: image({ skin: 'ui/baseUI/upjiantou1.png', x: 102, y: 20 }),
  name: label({ x: 140, y: 10, color: textColor.onPaperTitle }),
  intenLev: label({ x: 400, y: 10, color: textColor.good }),
  rank: label({ x: 140, y: 37, fontSize: fontSize.small, color: textColor.onPaperSoft }),
  attrs: attrList(136, 59, 300),
});

const place = { x: 546, y: 66 };

/** What a hero can wear in a slot, and what it wears there. */
export class zhuangbeigenghuanUI extends view(
  'zhuangbeigenghuan',
  {
    ...windowFrame('选择装备', 700, 900),
    boxEquip: custom('EquipOperCell', choiceRow(76), {
      ...rowParts(),
      drop: smallButton('卸 下', 'yellow', place),
    }),
    listEquip: list({
      marksMore: false,
      ...choiceRow(76),
      height: 780,
      cell: custom('EquipOperCell', choiceRow(0), {
        ...rowParts(),
        use: smallButton('穿 戴', 'green', place),
      }),
    }),
    imgNil: emptyNote({ y: 400 }),
    imgArrow: image({ skin: 'ui/baseUI/more_mark.png', centerX: 0, y: 827 }),
  },
  inMiddle(700, 900),
) {}
