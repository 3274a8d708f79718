/*
 * Lays the entries of pieces out on a panel, in rows from left to right with a caption above each,
 * and hands them their example data.
 */
import { image, label, makeNode, panel, type Sprite, view } from '#engine';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { skins } from '#src/gamePlay/ui/kit/skins';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { pieces } from './pieces';

class piecesUI extends view(
  'pieces',
  {
    imgWindow: image({ ...skins.paper, width: 750, height: 1334 }),
    panelPieces: panel({ y: 20, width: 750, height: 1294 }),
  },
  { width: 750, height: 1334 },
) {}

const captionHeight = 28;
const margin = 40;
const gap = 20;
const small = { fontSize: 13, color: textColor.onPaperSoft } as const;

/** The frames, plates and cells that windows are built from, with the calls that make them. */
export class PiecesPage extends ManagerBase<piecesUI> {
  constructor() {
    super(piecesUI);
  }

  override initPanel(): void {
    this.place({ fixUI: true });
    const { panelPieces } = this.view;
    let [left, top, lineHeight] = [margin, 0, 0];
    for (const { width, height, x = 0, y = 0, make, caption, record, texts } of pieces) {
      // The limit is 750 - 40 = 710. After a piece 670 wide, left is 40 + 670 + 20 = 730, so
      // whatever follows starts a new row, below the tallest piece of this one.
      if (left + width > panelPieces.width - margin) {
        top += lineHeight + captionHeight + gap;
        [left, lineHeight] = [margin, 0];
      }
      // Without a caption the source text of make serves, so () => headBar() is shown as
      // headBar().
      const text = caption ?? String(make).replace('() => ', '');
      panelPieces.addChild(makeNode(label({ x: left, y: top, text, ...small })));
      const piece: Sprite = makeNode(make());
      panelPieces.addChild(piece).pos(left + x, top + captionHeight + y);
      // record wins where an entry has both; an entry with neither gets no data.
      if (record ?? texts) piece.dataSource = record ?? texts;
      left += width + gap;
      lineHeight = Math.max(lineHeight, height);
    }
  }
}
