import { image, rich, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { rewardList } from '../kit/rewardList';
import { skins } from '../kit/skins';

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
    listRwd: rewardList(124),
    btnCancel: cancelButton({ x: 180, y: 402 }),
    btnOper: pushButton('', 'orange', { x: 420, y: 402 }),
  },
  inMiddle(600, 470),
) {}
