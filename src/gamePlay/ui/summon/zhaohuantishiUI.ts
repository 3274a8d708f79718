import { custom, image, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** Asks for money where the tokens are too few. */
export class zhaohuantishiUI extends view(
  'zhaohuantishi',
  {
    imgFrame: image({ ...skins.dialog, width: 560, height: 380 }),
    imgTitle: titleBar('召 唤'),
    btnClose: roundButton('btn_close.png', { x: 530, y: 26 }),
    labShort: label({
      centerX: 0,
      y: 90,
      text: '召集令不足，是否花费',
      fontSize: fontSize.large,
      color: textColor.onPaper,
    }),
    imgCoin: custom('EditorImg', { x: 122, y: 136, width: 64, height: 64, unloadedIcon: false }),
    labPrice: label({ x: 196, y: 152, fontSize: fontSize.title, color: textColor.onPaperTitle }),
    btnCancel: cancelButton({ x: 165, y: 300 }),
    btnSure: pushButton('确 定', 'orange', { x: 395, y: 300 }),
  },
  inMiddle(560, 380),
) {}
