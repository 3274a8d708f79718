/*
 * Builds the full-screen observatory: a starry ground, the head bar and a centred window. The
 * divination page goes into an empty box as large as the window itself, so that box lies under the
 * title, the red dot and the close button, which are listed after it.
 */
import { box, button, custom, view } from '#engine';
import { hidesBar, pageGround, redDot, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Serves as the single tab and as the title. At x 195 its middle is 195 + 360 / 2 = 375, half of
 * the window's 750.
 */
const nameBoard = button({
  ...skins.titleBar,
  width: 360,
  height: 72,
  label: '占星阁',
  labelSize: fontSize.title,
  labelColor: textColor.onLacquer,
});

/** The observatory. */
export class zhanbuUI extends view(
  'zhanbu',
  {
    imgAdptBg: pageGround('bg_stars.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1200, centerY: 56 },
      {
        boxDivinate: box({ width: 750, height: 1200, passThrough: true }),
        // The only page bears the name of the house.
        tabFate: custom('TabNav', { x: 195, y: 8 }, { item0: nameBoard }),
        imgTipDivine: redDot({ x: 338, y: 1020 }),
        btnClose: roundButton('btn_close.png', { x: 706, y: 44 }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
