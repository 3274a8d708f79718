/*
 * Lays out the full-screen notice of a lost connection: a shade with input on, a band that starts
 * hidden, and a dialog with one button. The two text lines are siblings of the dialog, not its
 * children, so hiding the dialog doesn't hide them.
 */
import { image, label, view } from '#engine';
import { pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * centerY counts from the middle of the screen, and centerX 0 keeps the line centred whatever its
 * length. The text may be left out, as for labDCDesc.
 */
const line = (centerY: number, text = '') =>
  label({
    centerX: 0,
    centerY,
    text,
    fontSize: fontSize.large,
    color: textColor.onPaper,
  });

/** The connection is lost: for a moment, or to another device. */
export class diaoxianUI extends view(
  'diaoxian',
  {
    imgAdptBg: image({ ...skins.shade, width: 750, height: 1334, input: 'on' }),
    imgBand: image({
      skin: 'ui/baseUI/band.png',
      centerX: 0,
      centerY: 40,
      visible: false,
    }),
    imgBg: image(
      { ...skins.dialog, width: 590, height: 320, centerX: 0, centerY: 0 },
      {
        imgTitleBar: titleBar('提 示'),
        sureBtn: pushButton('确 定', 'orange', { x: 295, y: 246 }),
      },
    ),
    labDCTime: line(-50, '你已经掉线，时间为：'),
    labDCDesc: line(-4),
  },
  { width: 750, height: 1334 },
) {}
