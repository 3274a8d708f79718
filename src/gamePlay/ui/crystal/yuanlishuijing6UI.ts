/*
 * Announces a hero's new level: the card on top, the old level, an arrow and the new level below.
 * It has no button of its own, so closing it is left to the code that opens it.
 */
import { image, label, view } from '#engine';
import { inMiddle, titleBar } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 480, height: 320 } as const;

/**
 * Centred at 70 + 65 = 135 and 280 + 65 = 345, both 105 from the window's middle at 240.
 */
const level = (x: number, color: string) =>
  label({ x, y: 238, width: 130, align: 'center', fontSize: fontSize.large, color });

/** How far the crystal has lifted a hero. */
export class yuanlishuijing6UI extends view(
  'yuanlishuijing6',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('等级提升'),
    boxCard: heroIcon({ x: 187, y: 100, input: 'off' }),
    labOrigLev: level(70, textColor.onPaperSoft),
    imgTo: image({ skin: 'ui/baseUI/arrow_right.png', x: 218, y: 230 }),
    labCurLev: level(280, textColor.good),
  },
  inMiddle(size.width, size.height),
) {}
