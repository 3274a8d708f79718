import { LayoutBox, type Sprite } from '#engine';

/** One row of the box. */
export interface GridRow {
  /** How many children stand in it. */
  num: number;
  /** Lays them out from right to left. */
  dir?: number | boolean;
}

/** Places its children in rows, in the order of their numeric tags. */
export class GridBox extends LayoutBox {
  private _cols: readonly GridRow[] = [{ num: Number.POSITIVE_INFINITY }];
  private _spaceX = 10;
  private _spaceY = 10;
  private _top = true;

  /** The rows from the first to the last; what they have no room for goes on in the last one. */
  get Cols(): readonly GridRow[] {
    return this._cols;
  }

  set Cols(value: readonly GridRow[]) {
    this._cols = value;
    this.layoutLater();
  }

  get Row(): number {
    return this._cols.length;
  }

  /** Room between neighbours; below 0 they overlap. */
  get SpaceX(): number {
    return this._spaceX;
  }

  set SpaceX(value: number) {
    this._spaceX = value;
    this.layoutLater();
  }

  get SpaceY(): number {
    return this._spaceY;
  }

  set SpaceY(value: number) {
    this._spaceY = value;
    this.layoutLater();
  }

  /** Whether the rows follow one another downwards. */
  get Top(): boolean {
    return this._top;
  }

  set Top(value: boolean) {
    this._top = value;
    this.layoutLater();
  }

  protected override sizeWritten(): void {
    this.layoutLater();
  }

  protected placeChildren(): void {
    const shown = this.children.filter((child) => child.visible);
    shown.sort((a, b) => Number(a.tag) - Number(b.tag));
    const pitch = Math.max(0, ...shown.map(({ height }) => height)) + this.SpaceY;
    const last = this._cols.length - 1;
    this._cols.forEach(({ num, dir }, row) => {
      const line = shown.splice(0, row === last ? shown.length : num);
      this.placeRow(dir ? line.reverse() : line, (this.Top ? row : -row) * pitch);
    });
  }

  private placeRow(line: readonly Sprite[], y: number): void {
    let x = 0;
    for (const child of line) {
      child.pos(x + child.pivotX, y + child.pivotY);
      x += child.width + this.SpaceX;
    }
  }
}
