import { bar, image, label, view } from '#engine';
import { inMiddle, pushButton, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** Spends the points that other summons have brought. */
export class zhaohuan1UI extends view(
  'zhaohuan1',
  {
    imgFrame: image({ ...skins.dialog, width: 560, height: 470 }),
    imgTitle: titleBar('积分召唤'),
    btnClose: roundButton('btn_close.png', { x: 530, y: 26 }),
    imgPoints: image({ skin: 'ui/zhaohuan/points.png', centerX: 0, y: 76 }),
    labDesc: label({
      centerX: 0,
      y: 190,
      text: '每次召唤都会积累积分，\n积分满时可召来四星以上的英雄。',
      align: 'center',
      fontSize: fontSize.normal,
      leading: 10,
      color: textColor.onPaper,
    }),
    imgBar: image(
      { ...skins.barBack, centerX: 0, y: 276, width: 360, height: 34 },
      {
        proPoints: bar({ ...skins.barGold, x: 5, y: 5, width: 350, height: 24 }),
        labPoints: label({
          centerX: 0,
          centerY: 0,
          fontSize: fontSize.normal,
          color: textColor.white,
          stroke: 3,
        }),
      },
    ),
    labVip: label({ centerX: 0, y: 322, fontSize: fontSize.small, color: textColor.onPaperSoft }),
    btnSummon: pushButton('召 唤', 'orange', { x: 280, y: 392 }),
  },
  inMiddle(560, 470),
) {}
