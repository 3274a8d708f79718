/*
 * Lets the player pick one of the heroes that can go into a slot, then confirm or cancel. The grid
 * has selection turned on, and each cell brings its own mark for it. `labNoCardTip` lies in the
 * area of the grid, so it should show only when the list is empty.
 */
import { box, custom, image, label, list, view } from '#engine';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { heroIconParts } from '../kit/heroIcon';
import { starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const size = { width: 640, height: 760 } as const;

/**
 * Five columns take 5 * 106 + 4 * 5 = 550 of the list's 552. `selectBox` reaches 3 beyond the icon
 * on each side: 106 + 2 * 3 = 112.
 */
const hero = custom(
  'FlatCardGrid',
  { width: 106, height: 130, input: 'on' },
  {
    ...heroIconParts(),
    star: starRow(20, { centerX: 0, y: 108 }),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 112, height: 112 }),
  },
);

/** Who is put into a slot of the crystal. */
export class yuanlishuijing5UI extends view(
  'yuanlishuijing5',
  {
    boxWindow: box(size, {
      ...windowFrame('选择英雄', size.width, size.height),
      imgList: image({ ...skins.inset, x: 34, y: 70, width: 572, height: 560 }),
      listCard: list({
        x: 45,
        y: 84,
        width: 552,
        height: 532,
        columns: 5,
        spaceX: 5,
        spaceY: 8,
        selectEnable: true,
        cell: hero,
      }),
      labNoCardTip: label({
        y: 330,
        width: size.width,
        align: 'center',
        text: '没有可以放入水晶的英雄',
        color: textColor.onLacquerSoft,
      }),
      btnCancel: cancelButton({ x: 200, y: 684 }),
      btnConfirm: pushButton('确 定', 'green', { x: 440, y: 684 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
