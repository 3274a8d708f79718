/*
 * Lays out the dialog for placing a bet: whom it backs, what can be staked, the amount and the
 * possible gain. The amount has three controls for one number: the step buttons, the plate labCnt
 * and the slider. They are arranged around x 280, the middle of the 560 wide dialog.
 */
import { image, label, view } from '#engine';
import {
  cancelButton,
  closeButton,
  inMiddle,
  numberPlate,
  pushButton,
  titleBar,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { countButton, countSlider } from '../kit/tipParts';

/**
 * The y given is 2 more than that of the value beside it, such as 84 against 82, as the two use
 * different font sizes.
 */
const caption = (text: string, y: number) =>
  label({ x: 90, y, text, fontSize: fontSize.normal, color: textColor.onPaperSoft });

/**
 * Spread before the other keys, so labName can widen it to 300 and labGetNum can change the
 * colour.
 */
const value = {
  x: 240,
  width: 230,
  fontSize: fontSize.large,
  color: textColor.onPaperTitle,
} as const;

/** How much is bet on somebody. */
export class chapionship2UI extends view(
  'chapionship2',
  {
    imgFrame: image({ ...skins.dialog, width: 560, height: 500 }),
    imgTitleBar: titleBar('比赛竞猜'),
    btnClose: closeButton(560),
    labNameTitle: caption('声援玩家', 84),
    labName: label({ ...value, y: 82, width: 300 }),
    labWealthTitle: caption('可竞猜', 130),
    labWealthNum: label({ ...value, y: 128 }),
    labCntTitle: label({
      y: 184,
      width: 560,
      align: 'center',
      text: '竞猜数量',
      color: textColor.onPaperSoft,
    }),
    btnMin: countButton('least', 90, 242),
    btnDecrease: countButton('less', 154, 242),
    imgCnt: numberPlate('labCnt', { x: 195, y: 219, width: 170, height: 46 }),
    btnAdd: countButton('more', 406, 242),
    btnMax: countButton('most', 470, 242),
    sliPully: countSlider({ x: 64, y: 284, width: 432 }),
    labGetTitle: caption('可获得', 348),
    labGetNum: label({ ...value, y: 346, color: textColor.good }),
    btnCancel: cancelButton({ x: 160, y: 432 }),
    btnConfim: pushButton('竞 猜', 'orange', { x: 400, y: 432 }),
  },
  inMiddle(560, 500),
) {}
