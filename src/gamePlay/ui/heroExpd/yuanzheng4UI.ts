/*
 * Lays out a window with a selectable list of heroes for hire and a button to confirm the choice.
 * labFar and btnConfirm lie in the same place, at 556 and 564, so showing both at once would make
 * the note unreadable.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, smallButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { farNote } from './expeditionParts';

const size = { width: 690, height: 640 } as const;

/**
 * Three cells of 134 with gaps of 10 take 422 of the list's 430. The icon's input is off, so a
 * press there is left to the cell, while btnObs stays a button of its own. selectBox starts hidden
 * and reaches 2 beyond the row's picture on each side.
 */
const guest = custom(
  'HExpdTavernCell',
  { width: 620, height: 134, input: 'on' },
  {
    imgRow: image({ ...skins.row, width: 620, height: 132 }),
    boxGrid: heroIcon({ x: 18, y: 12, input: 'off' }),
    labName: label({ x: 146, y: 30, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labPower: label({ x: 146, y: 76, text: '战力', color: textColor.onPaperSoft }),
    labCP: label({ x: 202, y: 76, color: textColor.onPaper }),
    btnObs: smallButton('查 看', 'green', { x: 530, y: 66 }),
    selectBox: image({ ...skins.selected, x: -2, y: -2, width: 624, height: 136, visible: false }),
  },
);

/** Who can be hired in a tavern. */
export class yuanzheng4UI extends view(
  'yuanzheng4',
  {
    boxWindow: box(size, {
      ...windowFrame('酒 馆', size.width, size.height),
      listHeros: list({
        x: 35,
        y: 82,
        width: 620,
        height: 430,
        spaceY: 10,
        selectEnable: true,
        cell: guest,
      }),
      labFar: farNote(556, size.width),
      btnConfirm: pushButton('雇 佣', 'orange', { x: size.width / 2, y: 564 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
