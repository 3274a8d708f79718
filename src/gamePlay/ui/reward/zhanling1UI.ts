/*
 * Lays out the window for buying the pass: rewards given at once in a single line, all rewards of
 * the pass in a grid below, and the buy button. Both lists take the same cell template, so a
 * change to it shows in both.
 */
import { box, custom, image, label, list, view } from '#engine';
import { closeButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Half of this width places the buy button, at x 320.
 */
const size = { width: 640, height: 760 } as const;

/**
 * Four of these fill a line of the grid exactly: 4 * 128 + 3 * 8 = 536.
 */
const cell = custom(
  'IconGridNameCellL',
  { width: 128, height: 142 },
  {
    ctn: box({ x: 11, width: 106, height: 106 }),
    name: label({ y: 112, width: 128, align: 'center', fontSize: fontSize.small }),
  },
);

/**
 * The child is named `labHeading` in both uses, so it has to be told apart by its parent, `imgNow`
 * or `imgAll`.
 */
const heading = (text: string, y: number) =>
  image(
    { ...skins.strip, centerX: 0, y, width: 260, height: 40 },
    { labHeading: label({ centerX: 0, centerY: 0, text, color: textColor.onLacquer }) },
  );

/** What the pass gives and opens. */
export class zhanling1UI extends view(
  'zhanling1',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('激活战令'),
    btnClose: closeButton(size.width),
    imgNow: heading('立即获得', 74),
    boxNow: box(
      { x: 40, y: 122, width: 560, height: 150 },
      { listRwd: list({ centerX: 0, height: 142, spaceX: 8, horizontal: true, cell }) },
    ),
    imgAll: heading('解锁全部战令奖励', 284),
    listAllRwd: list({
      x: 52,
      y: 332,
      width: 536,
      height: 300,
      columns: 4,
      spaceX: 8,
      spaceY: 8,
      cell,
    }),
    btnBuy: pushButton('购 买', 'orange', { x: size.width / 2, y: 686 }),
  },
  inMiddle(size.width, size.height),
) {}
