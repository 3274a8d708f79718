/*
 * Lays out the window for opening boxes: the item on top, then a row with two icons and their
 * numbers, then a slider between two buttons for the amount, and the button that confirms. The
 * icons and numbers come from small helpers, so that both pairs look alike.
 */
import { box, custom, image, label, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, pushButton, textButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { countButton, countSlider } from '../kit/tipParts';

const size = { width: 560, height: 600 } as const;

/**
 * Takes input, unlike the number beside it, which sets nothing of the kind.
 */
const icon = (x: number) => custom('EditorImg', { x, y: 8, width: 48, height: 48, input: 'on' });
/**
 * Its x is 58 more than that of its icon: 60 and 118, 250 and 308. That leaves 10 after the icon's
 * 48.
 */
const held = (x: number) =>
  label({ x, y: 20, fontSize: fontSize.normal, color: textColor.onPaper });

/** Opens boxes with keys. */
export class boxtipsUI extends view(
  'boxtips',
  {
    ...windowFrame('开启宝箱', size.width, size.height),
    boxItem: itemCell({ x: 220, y: 76 }),
    btnRwd: textButton('奖励预览', { x: 450, y: 130 }),
    imgHeld: image(
      { ...skins.row, x: 60, y: 228, width: 440, height: 66 },
      { icon1: icon(60), labNumBox: held(118), icon2: icon(250), labNumKey: held(308) },
    ),
    boxOper: box(
      { y: 316, width: size.width, height: 150 },
      {
        labNum: label({
          centerX: 0,
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        btnRec: countButton('less', 90, 80),
        sliderVal: countSlider({ x: 130, y: 62, width: 300 }),
        btnAdd: countButton('more', 470, 80),
      },
    ),
    btnDone: pushButton('开 启', 'orange', { x: size.width / 2, y: 510 }),
  },
  inMiddle(size.width, size.height),
) {}
