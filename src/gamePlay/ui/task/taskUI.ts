import { bar, image, label, view } from '#engine';
import { redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/** The main quest in a corner of the home screen. */
export class taskUI extends view(
  'task',
  {
    imgBG: image({ skin: 'ui/baseUI/task_plate.png' }),
    labDesc: label({
      x: 22,
      y: 20,
      width: 206,
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    imgProBack: image({ ...skins.barBack, x: 20, y: 62, width: 204, height: 28 }),
    proTask: bar({ ...skins.barJade, x: 24, y: 66, width: 196, height: 20 }),
    labProTask: label({
      x: 20,
      y: 65,
      width: 204,
      align: 'center',
      fontSize: fontSize.small,
      stroke: 3,
      strokeColor: textColor.outline,
    }),
    imgIcon: image({ x: 243, y: 15, width: 106, height: 106, scaleX: 0.8, scaleY: 0.8 }),
    labCnt: label({
      x: 246,
      y: 74,
      width: 74,
      align: 'right',
      fontSize: fontSize.small,
      ...outlined,
    }),
    imgTip: redDot({ x: 336, y: 14 }),
  },
  { width: 350, height: 120 },
) {}
