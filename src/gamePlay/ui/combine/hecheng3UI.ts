import { image, label, view } from '#engine';
import { closeButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { countControls, countInput } from '../kit/tipParts';

/** How many heroes are to be made out of fragments. */
export class hecheng3UI extends view(
  'hecheng3',
  {
    imgFrame: image({ ...skins.dialog, width: 560, height: 360 }),
    imgTitleBar: titleBar('批量合成'),
    btnClose: closeButton(560),
    labHint: label({
      y: 78,
      width: 560,
      align: 'center',
      text: '选择要合成的英雄数量',
      color: textColor.onPaperSoft,
    }),
    ...countControls(146),
    inputCnt: countInput(146, { editable: false }),
    btnCom: pushButton('合 成', 'orange', { x: 280, y: 284 }),
  },
  inMiddle(560, 360),
) {}
