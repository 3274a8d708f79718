import { bmpLabel, box, image, label, view } from '#engine';

/** The combat power and what has just been added to it. */
export class zhanlidonghuaUI extends view(
  'zhanlidonghua',
  {
    imgBg: image({ skin: 'ui/baseUI/band.png', width: 750, height: 120 }),
    imgCP: image({ skin: 'ui/baseUI/art_zhanli.png', x: 150, y: 30, width: 128, height: 60 }),
    labCurCP: bmpLabel({
      x: 292,
      y: 32,
      fontSize: 48,
      color: '#ffe9a8',
      stroke: 5,
      strokeColor: '#5a1c12',
    }),
    boxAddCP: box(
      { y: 42 },
      {
        labAddCP: label({
          x: 16,
          fontSize: 34,
          color: '#9df06a',
          stroke: 4,
          strokeColor: '#1f3d10',
        }),
      },
    ),
  },
  { y: 420, width: 750, height: 120 },
) {}
