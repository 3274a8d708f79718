import { box, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** How likely the prizes of a wheel are. */
export class zhuanpan1UI extends view(
  'zhuanpan1',
  {
    ...windowFrame('转盘概率', 560, 640),
    listDesc: list({
      x: 40,
      y: 80,
      width: 480,
      height: 520,
      spaceY: 8,
      cell: box(
        { width: 480, height: 56 },
        {
          imgRow: image({ ...skins.row, width: 480, height: 56 }),
          name: label({ x: 24, y: 15, fontSize: fontSize.normal, color: textColor.onPaper }),
          probability: label({
            x: 300,
            y: 15,
            width: 156,
            align: 'right',
            fontSize: fontSize.normal,
            color: textColor.onPaperTitle,
          }),
        },
      ),
    }),
  },
  inMiddle(560, 640),
) {}
