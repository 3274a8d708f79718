import { bmpLabel, box, image, view } from '#engine';
import { textColor } from '../kit/theme';

/** The combat power and what has just been added to it, over the head of the hero. */
export class zhanlidonghuaUI extends view(
  'zhanlidonghua',
  {
    imgBg: image({ skin: 'ui/baseUI/power_band.png', centerX: 0 }),
    imgCP: image({ skin: 'ui/baseUI/art_zhanli.png', x: 196, y: 18, width: 102, height: 48 }),
    labCurCP: bmpLabel({
      font: 'num_zhanli',
      x: 306,
      y: 16,
      fontSize: 44,
      color: textColor.gold,
      stroke: 5,
      strokeColor: '#5a1c12',
    }),
    boxAddCP: box(
      { y: 26 },
      {
        labAddCP: bmpLabel({
          font: 'num_shuxing',
          x: 12,
          fontSize: 32,
          color: textColor.goodLight,
          stroke: 4,
          strokeColor: '#1f3d10',
        }),
      },
    ),
  },
  { bottom: 1142, width: 750, height: 84 },
) {}
