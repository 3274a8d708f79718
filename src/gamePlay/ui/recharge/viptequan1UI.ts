import { custom, image, label, list, vbox, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, closeButton, inMiddle, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const size = { width: 620, height: 740 } as const;

/** Turns the pages; the dot tells that a gift waits there. */
const arrow = (side: 'left' | 'right', x: number) =>
  ({
    skin: `ui/baseUI/arrow_${side}.png`,
    x,
    y: 260,
    width: 60,
    height: 60,
    anchorX: 0.5,
    anchorY: 0.5,
  }) as const;

/**
 * One description serves both arrows, so a change moves both dots. Its position counts from the
 * button's own corner, which puts it at the upper right of the 60 by 60 picture.
 */
const arrowDot = redDot({ x: 50, y: 8 });

/** What a VIP level gives, page by page. */
export class viptequan1UI extends view(
  'viptequan1',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: image(
      { ...skins.titleBar, centerX: 0, y: -16, width: 360, height: 72 },
      { labVIP: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
    ),
    btnClose: closeButton(size.width),
    imgContent: image({ ...skins.row, x: 60, y: 74, width: 500, height: 370 }),
    boxContent: vbox({ x: 84, y: 92, width: 480, space: 16 }),
    imgDesc: image(
      { ...skins.strip, centerX: 0, y: 460, width: 300, height: 40 },
      { labDesc: label({ centerX: 0, centerY: 0, color: textColor.onLacquer }) },
    ),
    listRwds: list({
      centerX: 0,
      y: 516,
      height: 106,
      spaceX: 14,
      horizontal: true,
      cell: rewardCell(),
    }),
    btnGet: claimButton({ x: size.width / 2, y: 676 }),
    btnPrev: custom('ScaleButton', arrow('left', 34), { imgTipPrev: arrowDot }),
    btnNext: custom('ScaleButton', arrow('right', size.width - 34), { imgTipNext: arrowDot }),
  },
  inMiddle(size.width, size.height),
) {}
