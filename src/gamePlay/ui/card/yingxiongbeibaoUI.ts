/*
 * Builds the window for choosing material cards: a grid of five columns on a paper ground, a note
 * for an empty grid, a number plate and the confirm button. The list has no selectEnable; the
 * cells take input themselves and carry their own tick.
 */
import { custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, numberPlate, pushButton, windowFrame } from '../kit/frames';
import { starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { outlined, textColor } from '../kit/theme';

/**
 * The confirm button is centred from this width; the ground and grid are placed by hand.
 */
const size = { width: 690, height: 860 } as const;

/**
 * Five cells of 112 with gaps of 10 fill the list's 600 exactly, so a wider cell needs a wider
 * list. The level label ends at 42 + 60 = 102, the right edge of the head picture (10 + 92).
 */
const candidate = custom(
  'CardBagBox',
  { width: 112, height: 160, input: 'on' },
  {
    imgQua: custom('EditorImg', { x: 3, width: 106, height: 106, baseUI: true }),
    imgHead: custom('EditorImg', { x: 10, y: 3, width: 92, height: 92 }),
    imgType: custom('EditorImg', { x: -2, y: -4, width: 40, height: 40, baseUI: true }),
    labLev: label({ x: 42, y: 76, width: 60, align: 'right', fontSize: 22, ...outlined }),
    labName: label({
      y: 110,
      width: 112,
      align: 'center',
      // Room for "五星百搭英雄卡".
      fontSize: 16,
      color: textColor.onPaper,
    }),
    // Narrower than the cell: the stars of neighbours stay apart.
    star: starRow(18, { centerX: 0, y: 136 }),
    imgSelect: image({ skin: 'ui/yingxiong/ticked.png', x: 28, y: 24 }),
  },
);

/** Who and what can be given for a star. */
export class yingxiongbeibaoUI extends view(
  'yingxiongbeibao',
  {
    ...windowFrame('选择材料', size.width, size.height),
    imgPage: image({ ...skins.row, x: 32, y: 72, width: 626, height: 650 }),
    listCard: list({
      x: 45,
      y: 88,
      width: 600,
      height: 620,
      columns: 5,
      spaceX: 10,
      spaceY: 12,
      cell: candidate,
    }),
    imgNull: emptyNote({ y: 260 }),
    imgCount: numberPlate('labCnt', { x: 60, y: 762 }),
    btnSure: pushButton('确 定', 'orange', { x: size.width / 2, y: 782 }),
  },
  inMiddle(size.width, size.height),
) {}
