/*
 * Lays out a small confirmation dialog: a title, an item in the middle with text above and below,
 * and two buttons.
 */
import { box, image, label, rich, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The frame, the centring and the width of labDesc follow this size. The buttons do not: 170 and
 * 420 lie 125 to either side of the middle, 295, so a new width means moving them too.
 */
const size = { width: 590, height: 500 } as const;

/** Asks whether equipment is to be sold. */
export class zhuangbeichushou1UI extends view(
  'zhuangbeichushou1',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('出售装备'),
    labDesc: label({ y: 84, width: size.width, align: 'center', color: textColor.onPaper }),
    imgIcon: box({ centerX: 0, y: 132, width: 106, height: 106 }),
    labTip: rich({
      x: 45,
      y: 262,
      width: 500,
      style: { align: 'center', color: textColor.onPaper },
    }),
    htmlPrecious: rich({
      x: 45,
      y: 300,
      width: 500,
      style: { align: 'center', fontSize: fontSize.small, leading: 6 },
    }),
    btnCancel: cancelButton({ x: 170, y: 430 }),
    btnSell: pushButton('出 售', 'orange', { x: 420, y: 430 }),
  },
  inMiddle(size.width, size.height),
) {}
