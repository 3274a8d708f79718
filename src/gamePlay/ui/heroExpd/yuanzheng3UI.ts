/*
 * Lays out a window with a line on the effect, a list of hurt heroes and one button. The frame and
 * title bar are put together here, with labTitle left empty, because the title is not fixed.
 * labFar at 708 and btnUse at 718 share one spot, so just one of them can be read at a time.
 */
import { box, image, label, view } from '#engine';
import { closeButton, inMiddle, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { farNote, hurtHeroes, listGround } from './expeditionParts';

const size = { width: 710, height: 800 } as const;

/** A fountain that heals, or wakes the fallen. */
export class yuanzheng3UI extends view(
  'yuanzheng3',
  {
    boxWindow: box(size, {
      imgFrame: image({ ...skins.window, ...size }),
      imgTitleBar: image(
        { ...skins.titleBar, centerX: 0, y: -16, width: 360, height: 72 },
        { labTitle: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
      ),
      btnClose: closeButton(size.width),
      labEffect: label({ y: 78, width: size.width, align: 'center', color: textColor.onPaper }),
      boxList: listGround(116, size.width, 540),
      listHeros: hurtHeroes(132, 510),
      labFar: farNote(708, size.width),
      btnUse: pushButton('使 用', 'green', { x: size.width / 2, y: 718 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
