/*
 * Offers two ways to end the waiting time of a slot, one paid with an item and one with a
 * resource. Each price stands above its own button, and a text button below leaves things as they
 * are.
 */
import { image, label, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { inMiddle, pushButton, textButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * The prices, 226 wide, start at 44 and 290, so their middles are 157 and 403, the x of the two
 * buttons.
 */
const size = { width: 560, height: 380 } as const;

/** Ends the rest of a slot. */
export class yuanlishuijing4UI extends view(
  'yuanlishuijing4',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('槽位冷却中'),
    labAsk: label({
      y: 86,
      width: size.width,
      align: 'center',
      text: '立即刷新，让槽位重新可用',
      color: textColor.onPaper,
    }),
    imgItemPrice: pricePlate('imgItem', 'labItem', { x: 44, y: 142, width: 226 }),
    imgResPrice: pricePlate('imgRes', 'labRes', { x: 290, y: 142, width: 226 }),
    btnItemRefresh: pushButton('刷 新', 'green', { x: 157, y: 234 }),
    btnResRefresh: pushButton('刷 新', 'orange', { x: 403, y: 234 }),
    btnCancel: textButton('再等等', { x: 280, y: 314 }),
  },
  inMiddle(size.width, size.height),
) {}
