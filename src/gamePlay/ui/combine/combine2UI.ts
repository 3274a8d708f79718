import { image, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { rewardList } from '../kit/rewardList';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/** Everything that would be combined. */
export class combine2UI extends view(
  'combine2',
  {
    imgFrame: image({ ...skins.dialog, width: 600, height: 470 }),
    imgTitleBar: titleBar('一键合成'),
    labAsk: label({ x: 66, y: 80, text: '是否消耗', color: textColor.onPaper }),
    imgCoin: image({ skin: 'ui/baseUI/jinbi.png', x: 158, y: 74 }),
    labTip: label({ x: 208, y: 80, color: textColor.onPaper }),
    listItem: rewardList(124),
    btnCancel: cancelButton({ x: 180, y: 402 }),
    btnSure: pushButton('确 定', 'orange', { x: 420, y: 402 }),
  },
  inMiddle(600, 470),
) {}
