/*
 * Lays out a tip of two stacked blocks on a shared ground: the upper one, 270 high, shows icon
 * cells for what is returned, and the lower one starts at y 280 with the button. Nothing is filled
 * in here, so the list and the rich text line get their content from whoever uses the view.
 */
import { box, custom, label, list, rich, view } from '#engine';
import { pushButton, titleBar } from '../kit/frames';
import { textColor } from '../kit/theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Width between the two tip margins. The rich text starts at tipMargin and is centred within this
 * width, so it keeps the same distance from both edges.
 */
const listWidth = tipWidth - 2 * tipMargin;

/** What comes back for a jewel. */
export class fenjietips1UI extends view(
  'fenjietips1',
  {
    backGround: tipGround(),
    boxBack: box(
      { width: tipWidth, height: 270 },
      {
        imgTitleBar: titleBar('分解异宝'),
        labBack: label({ centerX: 0, y: 72, text: '分解后返还', color: textColor.onPaperSoft }),
        listItems: list({
          centerX: 0,
          y: 112,
          width: 106,
          height: 106,
          spaceX: 16,
          cell: custom(
            'IconGridNameCellL',
            { width: 106, height: 106 },
            { ctn: box({ width: 106, height: 106 }) },
          ),
        }),
        htmltem: rich({ x: tipMargin, y: 234, width: listWidth, style: { align: 'center' } }),
      },
    ),
    boxUse: box(
      { y: 280, width: tipWidth, height: 84 },
      { btnResolve: pushButton('分 解', 'orange', { x: tipWidth / 2, y: 44 }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
