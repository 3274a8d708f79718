/*
 * Lays out the result of a duel as a dialog with two mirrored columns and a picture between them.
 * Both columns come from one function, which takes the names of its parts as arguments, so that
 * the two sets can be spread into the same view without one replacing the other.
 */
import { custom, each, image, label, view } from '#engine';
import { closeButton, hidesBar, inMiddle, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The frame, the centring, the close button and btnStatus follow this size, but the columns do
 * not. They are 200 wide at x 40 and 400, which leaves 40 at either side of 640; a new width needs
 * new places for them.
 */
const size = { width: 640, height: 430 } as const;

/** One of the two who have fought. */
const fighter = <const N extends string, const I extends string, const R extends string>(
  name: N,
  icon: I,
  result: R,
  x: number,
) => ({
  ...each([icon], () => custom('RoundImg', { x: x + 50, y: 130, width: 100, height: 100 })),
  ...each([result], () => image({ x: x + 110, y: 176, width: 64, height: 64 })),
  ...each([name], () =>
    label({
      x,
      y: 252,
      width: 200,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onPaper,
    }),
  ),
});

/** How a duel has ended. */
export class pk8UI extends view(
  'pk8',
  {
    imgFrame: image({ ...skins.dialog, width: size.width, height: size.height }),
    imgResult: image({ x: 170, y: 4, width: 300, height: 110 }),
    ...fighter('labMyName', 'imgMyIcon', 'imgMyResult', 40),
    imgVS: image({ skin: 'ui/pk/img_vs.png', x: 260, y: 130 }),
    ...fighter('labRivalName', 'imgRivalIcon', 'imgRivalResult', 400),
    btnStatus: smallButton('战斗统计', 'yellow', { x: size.width / 2, y: 330, width: 150 }),
    labRest: label({
      centerX: 0,
      y: 372,
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    btnClose: closeButton(size.width),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
