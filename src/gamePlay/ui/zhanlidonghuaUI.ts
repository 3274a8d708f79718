import { bmpLabel, box, image, view } from '#engine';

/** The combat power and what has just been added to it. */
export class zhanlidonghuaUI extends view(
  'zhanlidonghua',
  {
    imgBg: image({ skin: 'ui/baseUI/band.png', width: 750, height: 120 }),
    imgCP: image({ skin: 'ui/baseUI/art_zhanli.png', x: 150, y: 30, width: 128, height: 60 }),
    labCurCP: bmpLabel({
      font: 'num_zhanli',
      x: 286,
      y: 31,
      fontSize: 48,
      color: '#ffe9a8',
      stroke: 5,
      strokeColor: '#5a1c12',
    }),
    boxAddCP: box(
      { y: 42 },
      {
        labAddCP: bmpLabel({
          font: 'num_shuxing',
          x: 12,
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
