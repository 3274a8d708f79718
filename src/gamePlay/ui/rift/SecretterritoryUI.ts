import { box, custom, list, view } from '#engine';
import { pageGround, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { modeList, modeParts, modeSize } from '../kit/modeParts';

/** The menu of the side adventures. */
export class SecretterritoryUI extends view(
  'Secretterritory',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('秘 境', 750, 1030),
        listRifts: list({ ...modeList, cell: custom('RiftCell', modeSize, modeParts()) }),
      },
    ),
  },
  wholeScreen,
) {}
