import { Picture, type Rect, Sprite } from '#engine';
import { CellGrid } from '../CellGrid';
import type { MapConfig } from '../MapConfig';
import { type ClipRange, inRange, rangeOf, sameRange } from './ClipRange';
import { MapBorders } from './MapBorders';
import { MapClip } from './MapClip';

/** Of a small picture that is missing, or whose map has no size. */
const unknownScale = 10;

/** The picture of a map. Only the tiles around the view are in it; whoever owns it loads them. */
export class TileMap extends Sprite {
  /** Names of the pictures that are wanted, in their order. */
  readonly awaitLoadClip: string[] = [];

  /** A small picture of the whole map, until its tiles have come. */
  private readonly preview = this.addChild(new Picture());
  private readonly tilesRoot = this.addChild(new Sprite());
  private readonly borders = this.addChild(new MapBorders());

  private clips = new CellGrid(1, 1, 1, 1);
  private readonly _tiles: MapClip[] = [];
  /** Those that a larger map has had; the next one takes them back. */
  private readonly _idleTiles: MapClip[] = [];
  private range: ClipRange | null = null;

  constructor() {
    super();
    this.tilesRoot.input = 'off';
  }

  reset({ width, height, clips }: MapConfig): void {
    this.awaitLoadClip.length = 0;
    this.borders.visible = false;
    this.size(width, height);
    this.clips = clips;
    this.range = null;
    for (let index = 0; index < clips.count; index++) {
      this._tiles[index] ??= this._idleTiles.pop() ?? new MapClip();
      const tile = this._tiles[index]!;
      const { x, y } = clips.cellOf(index);
      Object.assign(tile, { index, clipX: x, clipY: y });
      tile.size(clips.cellWidth, clips.cellHeight);
      tile.pos(x * clips.cellWidth, y * clips.cellHeight);
    }
    this._idleTiles.push(...this._tiles.splice(clips.count));
  }

  updateShowClips(view: Rect): void {
    const range = rangeOf(view, this.clips);
    if (!sameRange(range, this.range)) this.showRange(range);
    this.borders.place(view, range, this.clips);
  }

  clipLoaded(index: number, picture: Picture['bitmapData']): void {
    const tile = this._tiles[index];
    if (tile) tile.bitmapData = picture;
  }

  clipNeedLoad(index: number): boolean {
    const tile = this._tiles[index];
    return !!tile && !tile.bitmapData;
  }

  resetMakerImage(picture: Picture['bitmapData']): void {
    this.preview.bitmapData = picture;
    const { width, height } = this;
    const { pictureWidth, pictureHeight } = this.preview;
    if (width && height && picture)
      this.preview.scale(width / pictureWidth, height / pictureHeight);
    else this.preview.scale(unknownScale);
  }

  /** Leaves all pictures; the next map brings its own. */
  dispose(): void {
    for (const tile of this._tiles) {
      tile.removeSelf();
      dropPicture(tile);
    }
    dropPicture(this.preview);
  }

  private showRange(range: ClipRange): void {
    this.range = range;
    for (const tile of [...this.tilesRoot.children] as MapClip[]) {
      if (!inRange(range, tile.clipX, tile.clipY)) tile.removeSelf();
    }
    for (let y = range.top; y <= range.bottom; y++) {
      for (let x = range.left; x <= range.right; x++) this.showTile(x, y);
    }
    this.borders.choose(range, this.clips);
  }

  private showTile(x: number, y: number): void {
    const tile = this._tiles[this.clips.idOf(x, y)];
    if (!tile || tile.parent) return;
    this.tilesRoot.addChild(tile);
    if (!tile.bitmapData) this.awaitLoadClip.push(`yx_${pad(y)}_${pad(x)}.jpg`);
  }
}

/** Nobody else has it. */
function dropPicture(display: Picture): void {
  const picture = display.bitmapData;
  display.bitmapData = null;
  picture?.destroy(true);
}

function pad(value: number): string {
  return String(value).padStart(2, '0');
}
