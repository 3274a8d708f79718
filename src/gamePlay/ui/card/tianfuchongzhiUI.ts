/*
 * Builds a small confirm window with two centred rows, price above refund, over a cancel and a
 * confirm button. The rows are hboxes, so a longer number shifts its neighbours instead of
 * covering them.
 */
import { custom, hbox, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';

/**
 * Feeds both the frame and inMiddle, which must agree. The button x values, 176 and 424, are each
 * 124 from the middle at 300 and need changing with the width.
 */
const size = { width: 600, height: 420 } as const;

/**
 * For the two values, which have no words yet.
 */
const text = { fontSize: fontSize.large, color: textColor.onPaper } as const;
/**
 * For the two captions; each adds its own words after the spread.
 */
const title = { fontSize: fontSize.large, color: textColor.onPaperSoft } as const;

/** Whether a hero is to forget a unique skill. */
export class tianfuchongzhiUI extends view(
  'tianfuchongzhi',
  {
    ...windowFrame('重置绝学', size.width, size.height),
    boxPrice: hbox(
      { centerX: 0, y: 110, space: 12, valign: 'middle' },
      {
        labCost: label({ ...title, text: '重置消耗' }),
        imgWealth: custom('EditorImg', { width: 40, height: 40 }),
        labPrice: label(text),
      },
    ),
    boxReturn: hbox(
      { centerX: 0, y: 180, space: 12, valign: 'middle' },
      { labGift: label({ ...title, text: '重置返还' }), labReturn: label(text) },
    ),
    btnCancel: cancelButton({ x: 176, y: 326 }),
    btnSure: pushButton('确 定', 'orange', { x: 424, y: 326 }),
  },
  inMiddle(size.width, size.height),
) {}
