import { box, image, view } from '#engine';
import { redDot } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { corners, leftTop, raised, rightTop } from './homeButtons';
import { town } from './town';
import { townMap } from './townMap';

const path = (name: string) => `ui/zhujieperson/${name}`;

/** The home screen: the town under the player's bar and the buttons of the activities. */
export class zhujiemian1UI extends view(
  'zhujiemian1',
  {
    // Shows nothing: it makes the view as high as the stage.
    imgAdptBg: image({ width: 750, height: 1334 }),
    imgTopBg: image({ skin: path('above.png') }),
    imgBottomBg: image({ skin: path('below.png') }),
    boxSysMap: box(
      { width: 750, height: town.height, centerY: 0 },
      { imgSysMap: box({ width: town.width, height: town.height }, townMap) },
    ),
    pBox: box({ y: 28, passThrough: true }, leftTop),
    boxRT: box({ x: 650, y: 50 }, rightTop),
    boxLD: box({ x: 370, bottom: 142, width: 372, height: 320 }, corners),
    boxTask: box({ x: 8, bottom: 150, width: 350, height: 120 }),
    boxHeadInfo: headBar(),
    boxActivities: box(
      { visible: false },
      {
        ...raised,
        imgAdChlgbook: image({}, { imgTipFirstCharge: redDot({}) }),
      },
    ),
  },
  { width: 750, height: 1334 },
) {}
