import { box, image, label, list, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/** Over the battles of the endless trial: the wave, its buff, and what was won so far. */
export class fubenshilian1UI extends view(
  'fubenshilian1',
  {
    imgWave: image({ ...skins.strip, x: 10, width: 150, height: 40 }),
    labCurIndex: label({ x: 10, y: 8, width: 150, align: 'center', ...outlined }),
    labBuffDesc: rich({
      x: 170,
      y: 10,
      width: 420,
      style: { fontSize: fontSize.small, color: textColor.onLacquer },
    }),
    boxDailyRwd: box(
      { x: 10, y: -68, width: 260, height: 66 },
      {
        listRwd: list({
          height: 106,
          scaleX: 0.6,
          scaleY: 0.6,
          spaceX: 6,
          horizontal: true,
          cell: rewardCell(),
        }),
      },
    ),
  },
  { width: 750, height: 120, passThrough: true },
) {}
