import { box, custom, list, view } from '#engine';
import { pageGround, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { modeList, modeParts, modeSize } from '../kit/modeParts';

/** The menu of the trials. */
export class fubenUI extends view(
  'fuben',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('试 炼', 750, 1030),
        listSys: list({ ...modeList, cell: custom('TrainingCell', modeSize, modeParts()) }),
      },
    ),
  },
  wholeScreen,
) {}
