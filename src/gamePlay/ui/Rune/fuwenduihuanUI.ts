import { box, image, label, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** The exchange of rune points for a rune. */
export class fuwenduihuanUI extends view(
  'fuwenduihuan',
  {
    boxWindow: box(
      { width: 520, height: 480 },
      {
        ...windowFrame('果实兑换', 520, 480),
        imgRays: image({ skin: 'ui/baseUI/rays.png', centerX: 0, y: 50, width: 300, height: 300 }),
        imgItem: itemIcon({ centerX: 0, y: 124 }),
        labName: label({ centerX: 0, y: 248, fontSize: fontSize.large }),
        imgPrice: image(
          { ...skins.strip, centerX: 0, y: 296, width: 380, height: 52 },
          {
            labTip: label({ x: 84, y: 14, color: textColor.onLacquer }),
            labText: label({ x: 150, y: 14, text: '祝福值可兑换', color: textColor.onLacquerSoft }),
          },
        ),
        btnChange: pushButton('兑 换', 'orange', { x: 260, y: 398 }),
      },
    ),
  },
  inMiddle(520, 480),
) {}
