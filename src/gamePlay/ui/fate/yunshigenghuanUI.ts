/*
 * Fills the shared choice window with rows of fortunes, each with its attributes, rank and a
 * button.
 */
import { box, custom, image, label, view } from '#engine';
import { fateParts } from '../kit/fateParts';
import { inMiddle, smallButton } from '../kit/frames';
import { attrList, choiceRow, choiceWindow } from '../kit/runeParts';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * Passed to choiceWindow uncalled, so the window decides the y.
 */
const row = (y: number) => {
  // Sizes the cell and its picture alike; the picture is 6 lower, which leaves a gap between rows.
  const place = choiceRow(y);
  return custom('FateEquipCell', place, {
    imgRow: image({ ...skins.row, width: place.width, height: place.height - 6 }),
    ...fateParts(126),
    attrs: attrList(134, 16, 240),
    rank: label({ x: 134, y: 98, fontSize: 20, color: textColor.onPaperTitle }),
    btnOper: smallButton('', 'yellow', { x: 536, y: 66 }),
  });
};

/** The fortunes for a cell of a hero. */
export class yunshigenghuanUI extends view(
  'yunshigenghuan',
  { boxWindow: box({ width: 700, height: 900 }, choiceWindow('选择运势', row)) },
  inMiddle(700, 900),
) {}
