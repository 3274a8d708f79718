/*
 * Lays out a dialog on a dark ground that covers 750 by 1334 and takes input itself. The texts are
 * stacked in a column 480 wide with 55 free on either side of the 590 wide frame, and the buttons
 * hold to the frame's lower edge.
 */
import { box, custom, image, label, rich, vbox, view } from '#engine';
import { ScaleButton } from '#src/customUI/ScaleButton';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

/**
 * Shared by both buttons, which add only their x and skin. With the anchor in the middle, 170 and
 * 420 lie 125 to either side of the frame's middle at 295.
 */
const pushButton = {
  bottom: 36,
  width: 190,
  height: 68,
  anchorX: 0.5,
  labelSize: 28,
  labelStroke: 4,
  labelY: -3,
} as const;

/** A message or a question with one or two buttons, over everything else. */
export class tongyongquerenkuang1UI extends view(
  'tongyongquerenkuang1',
  {
    imgAdptBg: image({ ...skins.shade, width: 750, height: 1334, input: 'on' }),
    imgFrame: image(
      { ...skins.dialog, width: 590, height: 350, centerX: 0, centerY: 0 },
      {
        imgTitle: image({ ...skins.titleBar, width: 340, centerX: 0, y: -18 }),
        labTitle: label({
          centerX: 0,
          y: -4,
          fontSize: fontSize.title,
          color: textColor.onLacquer,
        }),
        boxText: vbox(
          { x: 55, space: 14 },
          {
            boxContent: box({ width: 480 }, { labDesc: rich({ width: 480 }) }),
            htmlDesc: rich({
              width: 480,
              style: { color: textColor.onPaperSoft, align: 'center' },
            }),
          },
        ),
        btnCancel: custom(ScaleButton, { ...pushButton, x: 170, skin: 'ui/baseUI/sbtn_blue.png' }),
        btnConfirm: custom(ScaleButton, {
          ...pushButton,
          x: 420,
          skin: 'ui/baseUI/sbtn_orange.png',
        }),
      },
    ),
  },
  { width: 750, height: 1334 },
) {}
