import { classes, LayoutBox, type Sprite } from '#engine';

interface GridRow {
  /** Children in the row. */
  num: number;
  /** From right to left. */
  dir?: boolean | number;
}

const oneRow: readonly GridRow[] = [{ num: Number.POSITIVE_INFINITY }];

/** Places its visible children in rows, in the order of the numbers in their tags. */
export class GridBox extends LayoutBox {
  private _cols = oneRow;
  private _spaceX = 10;
  private _spaceY = 10;
  private _top = true;

  /** The rows; they need places for all children. */
  get Cols(): readonly GridRow[] {
    return this._cols;
  }

  set Cols(value: readonly GridRow[]) {
    this._cols = value;
    this.layoutLater();
  }

  /** Number of rows. */
  get Row(): number {
    return this._cols.length;
  }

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

  /** Whether the rows go down from the first one, or up. */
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
    const step = Math.max(0, ...shown.map((child) => child.height)) + this._spaceY;
    let from = 0;
    for (const [row, { num, dir }] of this._cols.entries()) {
      const cells = shown.slice(from, from + num);
      this.placeRow(dir ? cells.reverse() : cells, this._top ? row * step : -row * step);
      from += num;
    }
  }

  private placeRow(cells: readonly Sprite[], y: number): void {
    let x = 0;
    for (const cell of cells) {
      cell.pos(x + cell.pivotX, y + cell.pivotY);
      x += cell.width + this._spaceX;
    }
  }
}

classes.register('GridBox', GridBox);
