/*
 * Asks for a number of pills and shows the item, the highest number and the cost. The controls and
 * the input field are both given 292, so they stay on one line only if both are changed.
 */
import { image, label, view } from '#engine';
import { itemCell, pricePlate } from '../kit/cells';
import { closeButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { countControls, countInput, tipWidth } from '../kit/tipParts';

/**
 * The frame, title and close button follow `tipWidth`, but the item, price and make button have
 * fixed x values and do not.
 */
const size = { width: tipWidth, height: 560 } as const;

/** How many pills are to be made. */
export class yuanlishuijing3UI extends view(
  'yuanlishuijing3',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('炼制数量'),
    boxStuff: itemCell({ x: 220, y: 84, input: 'off' }),
    labMaxNum: label({ y: 234, width: size.width, align: 'center', color: textColor.onPaper }),
    ...countControls(292),
    inputCnt: countInput(292),
    imgCost: pricePlate('imgCostExp', 'labCostExp', { x: 162, y: 390 }),
    btnMake: pushButton('炼 制', 'orange', { x: 280, y: 484 }),
    btnClose: closeButton(size.width),
  },
  inMiddle(size.width, size.height),
) {}
