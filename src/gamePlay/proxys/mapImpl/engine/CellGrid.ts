import type { Point } from '#engine';

/** A picture cut into equal cells, which are numbered row by row from the top left. */
export class CellGrid {
  readonly cols: number;
  readonly rows: number;

  /** The last column and row may reach beyond the picture. */
  constructor(
    width: number,
    height: number,
    readonly cellWidth: number,
    readonly cellHeight: number,
  ) {
    this.cols = Math.ceil(width / cellWidth);
    this.rows = Math.ceil(height / cellHeight);
  }

  get count(): number {
    return this.cols * this.rows;
  }

  holds(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.cols && y < this.rows;
  }

  /** The cell under a pixel. */
  at(pixelX: number, pixelY: number): Point {
    return { x: Math.floor(pixelX / this.cellWidth), y: Math.floor(pixelY / this.cellHeight) };
  }

  idOf(x: number, y: number): number {
    return x + y * this.cols;
  }

  cellOf(id: number): Point {
    return { x: id % this.cols, y: Math.floor(id / this.cols) };
  }

  /** The pixel in the middle of a cell. */
  centre(x: number, y: number): Point {
    return { x: (x + 0.5) * this.cellWidth, y: (y + 0.5) * this.cellHeight };
  }
}
