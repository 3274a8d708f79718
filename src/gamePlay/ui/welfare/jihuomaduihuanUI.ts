import { image, label, view } from '#engine';
import { pushButton, textField } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { pageSize } from './pageSize';

/** Gifts for codes. */
export class jihuomaduihuanUI extends view(
  'jihuomaduihuan',
  {
    imgPage: image({ ...skins.row, y: 90, width: 678, height: 560 }),
    imgGift: image({ skin: 'ui/fuli/gift.png', x: 249, y: 130 }),
    labAbout: label({
      y: 336,
      width: 678,
      align: 'center',
      text: '输入激活码，领取专属好礼',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    txtInput: textField({
      x: 119,
      y: 400,
      width: 440,
      height: 66,
      padding: '0,20,0,20',
      fontSize: fontSize.large,
      align: 'center',
      prompt: '请输入激活码',
      promptColor: textColor.onPaperSoft,
    }),
    btnGetRwd: pushButton('兑 换', 'orange', { x: 339, y: 540 }),
  },
  pageSize,
) {}
