import { image, label, view } from '#engine';
import { fontSize, outlined } from './theme';

/** Two turning gears and the progress of a load. */
export class chilunjiazaiUI extends view(
  'chilunjiazai',
  {
    imgGear1: image({ skin: 'ui/baseUI/chilun1.png', x: 90, y: 70, anchorX: 0.5, anchorY: 0.5 }),
    imgGear2: image({ skin: 'ui/baseUI/chilun2.png', x: 172, y: 112, anchorX: 0.5, anchorY: 0.5 }),
    labProgress: label({
      y: 170,
      width: 250,
      align: 'center',
      fontSize: fontSize.normal,
      ...outlined,
    }),
  },
  { width: 250, height: 200 },
) {}
