import { box, image, rich, vbox, view } from '#engine';
import { cancelButton, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/** A message or a question with one or two buttons, over everything else. */
export class tongyongquerenkuang1UI extends view(
  'tongyongquerenkuang1',
  {
    imgAdptBg: image({ ...skins.shade, width: 750, height: 1334, input: 'on' }),
    imgFrame: image(
      { ...skins.dialog, width: 590, height: 350, centerX: 0, centerY: 0 },
      {
        imgTitleBar: titleBar('提示'),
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
        btnCancel: cancelButton({ x: 170, bottom: 36 }),
        btnConfirm: pushButton('确 定', 'orange', { x: 420, bottom: 36 }),
      },
    ),
  },
  { width: 750, height: 1334 },
) {}
