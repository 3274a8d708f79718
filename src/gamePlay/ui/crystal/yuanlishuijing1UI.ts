/*
 * Asks for confirmation before a hero is taken out, with the hero's card and level on both sides
 * of an arrow. The left pair holds the current state, the right pair the original one, whose level
 * is in the colour for bad. Both cards have their input off, so they only show.
 */
import { image, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 560, height: 440 } as const;

/**
 * Centres the number in a width of 130, so it stays under its card whatever its digits. The two
 * calls are centred at 100 + 65 = 165 and 330 + 65 = 395, equally far from the middle of the
 * window, 280.
 */
const level = (x: number, color: string) =>
  label({ x, y: 218, width: 130, align: 'center', fontSize: fontSize.large, color });

/** A hero leaves the crystal. */
export class yuanlishuijing1UI extends view(
  'yuanlishuijing1',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('取出英雄'),
    boxCurCard: heroIcon({ x: 112, y: 100, input: 'off' }),
    labCurLev: level(100, textColor.onPaper),
    imgTo: image({ skin: 'ui/baseUI/arrow_right.png', x: 258, y: 132 }),
    boxOrigCard: heroIcon({ x: 342, y: 100, input: 'off' }),
    labOrigLev: level(330, textColor.bad),
    labCDDesc: label({
      y: 276,
      width: size.width,
      align: 'center',
      fontSize: 20,
      color: textColor.onPaperSoft,
    }),
    btnCancel: cancelButton({ x: 164, y: 362 }),
    btnConfirm: pushButton('取 出', 'red', { x: 396, y: 362 }),
  },
  inMiddle(size.width, size.height),
) {}
