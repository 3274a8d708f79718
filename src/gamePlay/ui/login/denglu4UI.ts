import { image, label, rich, view } from '#engine';
import { fillsStage } from '../kit/frames';

/** The loading screen. It shows before any layout or atlas is there, so its pictures come alone. */
export class denglu4UI extends view(
  'denglu4',
  {
    imgBg: image(
      { skin: 'ui/common/dl_di.jpg', width: 750, height: 1625 },
      {
        imgTitle: image({ x: 572, y: 178, skin: 'ui/denglu/img_title.png' }),
        imgYBTip: image({ y: 239, visible: false }),
        imgProgBg: image({ x: 84, y: 1266, skin: 'ui/denglu/img_jindudi.png' }),
        imgProg: image({
          x: 85,
          y: 1266,
          width: 580,
          height: 30,
          skin: 'ui/denglu/jiazaitiao.png',
          sizeGrid: '0,12,0,12',
        }),
        labQQ: label({
          x: 49,
          y: 1039,
          width: 650,
          fontSize: 18,
          color: '#adadad',
          stroke: 2,
          strokeColor: '#3f2a1e',
          align: 'center',
        }),
        labDesc: rich({ x: 69.5, y: 1174, width: 611, height: 26 }),
      },
    ),
  },
  { width: 750, height: 1625 },
  fillsStage,
) {}
