/*
 * Asks for confirmation before an advertisement is published, and shows its price or that it is
 * free this time. The price box and the free text occupy the same spot, and the layout hides
 * neither, so the driver of the window has to pick one.
 */
import { box, image, label, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { soft } from './clanParts';

/**
 * The price box is centred: 162 + 236 leaves 162 at the right. The buttons at 165 and 395 are
 * equally far from the middle, 280.
 */
const size = { width: 560, height: 440 } as const;

/** Invites everybody into the clan. */
export class guild6UI extends view(
  'guild6',
  {
    ...windowFrame('招募广告', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 80, width: 496, height: 230 }),
    labCostDesc: label({
      x: 32,
      y: 112,
      width: 496,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    boxCost: box(
      { x: 162, y: 172, width: 236, height: 44 },
      { imgPrice: pricePlate('imgCost', 'labCost', {}) },
    ),
    labFreeTip: label({ ...soft, centerX: 0, y: 182, text: '本次免费' }),
    labRestT: label({ ...soft, x: 32, y: 254, width: 496, align: 'center' }),
    btnCancel: cancelButton({ x: 165, y: 364 }),
    btnConfirm: pushButton('发 布', 'orange', { x: 395, y: 364 }),
  },
  inMiddle(size.width, size.height),
) {}
