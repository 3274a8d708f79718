/*
 * Holds four border pictures, attaches those whose outermost column or row is in the range, and
 * stretches them along the view. `TileMap` calls `choose` only when the range changes but `place`
 * on every update, since the view also moves within a range.
 */
import { type Rect, Sprite } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import type { CellGrid } from '../CellGrid';
import type { ClipRange } from './ClipRange';

/** How far the borders at the sides lie over the map. */
const overlap = 6;

/** The frame around a map; only the sides that are in view show. */
export class MapBorders extends Sprite {
  private readonly topLine = border('ditu_bian1.png', 1, -1);
  private readonly bottomLine = border('ditu_bian1.png', 1, 1);
  private readonly leftLine = border('ditu_bian2.png', -1, 1);
  private readonly rightLine = border('ditu_bian2.png', 1, 1);

  choose(range: ClipRange, clips: CellGrid): void {
    // The range reaches one tile beyond the view, so with tiles 256 wide the left line stays while
    // the view begins before x = 512.
    this.attach(this.leftLine, range.left === 0);
    this.attach(this.rightLine, range.right === clips.cols - 1);
    this.attach(this.topLine, range.top === 0);
    this.attach(this.bottomLine, range.bottom === clips.rows - 1);
  }

  place(view: Rect, range: ClipRange, { cellWidth, cellHeight }: CellGrid): void {
    this.visible = true;
    for (const line of [this.topLine, this.bottomLine]) line.width = view.width;
    for (const line of [this.leftLine, this.rightLine]) line.height = view.height;
    // Being flipped vertically, it extends upward from its position; at its own height it reaches
    // back to y = 0.
    this.topLine.pos(view.x, this.topLine.height);
    this.bottomLine.pos(view.x, range.bottom * cellHeight);
    this.rightLine.pos(range.right * cellWidth + overlap, view.y);
    this.leftLine.pos(cellWidth - overlap, view.y);
  }

  private attach(line: IconApe, shown: boolean): void {
    if (shown) this.addChild(line);
    else line.removeSelf();
  }
}

function border(picture: string, scaleX: number, scaleY: number): IconApe {
  return new IconApe(picture, true).scale(scaleX, scaleY);
}
