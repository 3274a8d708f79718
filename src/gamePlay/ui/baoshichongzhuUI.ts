import { box, custom, image, label, list, rich, view } from '#engine';
import { inMiddle, pushButton, titleBar } from './frames';
import { skins } from './skins';
import { fontSize } from './theme';

/** Everything that comes back, before the gems are given. */
export class baoshichongzhuUI extends view(
  'baoshichongzhu',
  {
    imgFrame: image({ ...skins.dialog, width: 600, height: 470 }),
    imgTitleBar: titleBar(''),
    htmlDesc: rich({
      x: 60,
      y: 80,
      width: 480,
      innerHTML: '<span color="#4a2d1b">所选宝石将会消失，并返还以下物品：</span>',
    }),
    listRwd: list({
      x: 66,
      y: 124,
      width: 468,
      height: 230,
      spaceX: 10,
      cell: custom(
        'RwdItem',
        { width: 110, height: 142 },
        {
          imgIcon: box({ x: 2, width: 106, height: 106 }),
          labName: label({ y: 112, width: 110, align: 'center', fontSize: fontSize.small }),
        },
      ),
    }),
    btnCancel: pushButton('取 消', 'blue', { x: 180, y: 402 }),
    btnOper: pushButton('', 'orange', { x: 420, y: 402 }),
  },
  inMiddle(600, 470),
) {}
