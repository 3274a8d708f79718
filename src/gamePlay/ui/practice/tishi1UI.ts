/*
 * Lays out a small centred question with a price and two buttons. The sentence is made of separate
 * parts side by side: a word, a coin, the price and a description, the last two without text at
 * first.
 */
import { image, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 540, height: 340 } as const;
/**
 * The common y keeps the parts on one line. The price has 60 before `labDesc` starts, from x 180
 * to 240.
 */
const text = { y: 130, fontSize: fontSize.large, color: textColor.onPaper } as const;

/** Asks whether another attempt is to be bought. */
export class tishi1UI extends view(
  'tishi1',
  {
    ...windowFrame('购买次数', size.width, size.height),
    imgPaper: image({ ...skins.row, x: 40, y: 94, width: 460, height: 100 }),
    labSpend: label({ ...text, x: 70, text: '花费' }),
    imgCoin: image({ skin: 'icon/41123.png', x: 130, y: 124, width: 40, height: 40 }),
    labPrice: label({ ...text, x: 180, color: textColor.onPaperTitle }),
    labDesc: label({ ...text, x: 240 }),
    btnCancel: cancelButton({ x: 158, y: 262 }),
    btnSure: pushButton('购 买', 'orange', { x: 382, y: 262 }),
  },
  inMiddle(size.width, size.height),
) {}
