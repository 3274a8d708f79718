/*
 * Lays out a window with a season chooser and six equal cells, three above and three below. The
 * helper takes the middle of a cell and subtracts 105, half its width, so 360 becomes x 255. The
 * columns are 220 apart for cells of 210, which leaves a gap of 10. The figure's box has no size
 * and sits at x 105, so whatever is put at its zero point stands on the cell's middle line.
 */
import { box, custom, image, label, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { path, seasonChooser } from './kingsRoadParts';

/**
 * Window size. The hall, 660 wide and starting at 30, leaves 30 on both sides, and it ends at 134
 * + 876 = 1010, again 30 above the lower edge.
 */
const size = { width: 720, height: 1040 } as const;

/** One of the best on the pedestal; the figure stands on the zero point of its box. */
const topPlayer = (x: number, y: number) =>
  custom(
    'KRTopPlayerCell',
    { x: x - 105, y, width: 210, height: 290 },
    {
      boxStage: image(
        { skin: path('stage.png'), x: 5, y: 186 },
        {
          labCP: label({
            x: -5,
            y: 24,
            width: 210,
            align: 'center',
            text: '战斗力：999',
            fontSize: fontSize.small,
            ...outlined,
          }),
        },
      ),
      boxModel: box({ x: 105, y: 204, width: 0, height: 0, scaleX: 0.66, scaleY: 0.66 }),
      labName: label({
        y: 250,
        width: 210,
        align: 'center',
        text: '玩家名字',
        fontSize: fontSize.small,
        ...outlined,
      }),
    },
  );

/** The six best players of a season. */
export class chaofanduanwei2UI extends view(
  'chaofanduanwei2',
  {
    ...windowFrame('赛季传奇', size.width, size.height),
    ...seasonChooser(size.width / 2, 98),
    imgHall: image({ ...skins.dark, x: 30, y: 134, width: 660, height: 876 }),
    boxTop1: topPlayer(360, 192),
    boxTop2: topPlayer(140, 268),
    boxTop3: topPlayer(580, 268),
    boxTop4: topPlayer(140, 670),
    boxTop5: topPlayer(360, 722),
    boxTop6: topPlayer(580, 670),
  },
  inMiddle(size.width, size.height),
) {}
