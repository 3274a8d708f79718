/*
 * Lays out a window of 640 by 480 that shows item cells in a grid above one confirm button. Four
 * cells of 134 and three gaps of 6 take 554 of the list's 560; two rows take 274 of its 276.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Shared by the frame picture and the centring, so both change together. The button's x of 320 is
 * half this width.
 */
const size = { width: 640, height: 480 } as const;

/** What a floor has brought. */
export class dreamland4UI extends view(
  'dreamland4',
  {
    imgFrame: image({ ...skins.dialog, ...size }),
    imgTitle: titleBar('本层收获'),
    listRwds: list({
      centerX: 0,
      y: 84,
      width: 560,
      height: 276,
      spaceX: 6,
      spaceY: 6,
      columns: 4,
      cell: custom(
        'ItemGetBox',
        { width: 134, height: 134 },
        {
          imgIcon: box({ x: 67, y: 53, width: 106, height: 106, anchorX: 0.5, anchorY: 0.5 }),
          labName: label({
            y: 110,
            width: 134,
            align: 'center',
            fontSize: fontSize.small,
            color: textColor.onPaper,
          }),
        },
      ),
    }),
    btnConfirm: pushButton('继续探索', 'orange', { x: 320, y: 410, width: 240 }),
  },
  inMiddle(size.width, size.height),
) {}
