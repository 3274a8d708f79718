import type { Point } from '../display/geometry';

/** Where the cells of a list stand and which of them can be seen. */
export class ListGrid {
  /** Lines follow one another from left to right instead of from top to bottom. */
  horizontal = false;

  /** Cells side by side and below one another; 0 takes as many as fit. */
  columns = 0;
  rows = 0;
  spaceX = 0;
  spaceY = 0;

  /** How much further apart lines may stand where there is room for all of them. */
  looseness = 0;

  cellWidth = 0;
  cellHeight = 0;
  count = 0;

  /** The list's size; none on a side that follows the cells. */
  width: number | null = null;
  height: number | null = null;

  /** Size of the cells that are there, as far as columns and rows allow. */
  get naturalWidth(): number {
    const across = Math.min(this.perLine, this.count);
    const cells = this.horizontal ? limited(this.lines, this.columns) : across;
    return spanOf(cells, this.cellWidth, this.spaceX);
  }

  get naturalHeight(): number {
    const across = Math.min(this.perLine, this.count);
    const cells = this.horizontal ? across : limited(this.lines, this.rows);
    return spanOf(cells, this.cellHeight, this.spaceY);
  }

  /** How far the content reaches beyond the list's end. */
  get overflow(): number {
    const content = spanOf(this.lines, this.cellLength, this.pitch - this.cellLength);
    return Math.max(content - this.viewLength, 0);
  }

  placeOf(index: number): Point {
    const line = Math.floor(index / this.perLine);
    const inLine = index % this.perLine;
    if (this.horizontal)
      return { x: line * this.pitch, y: inLine * (this.cellHeight + this.spaceY) };
    return { x: inLine * (this.cellWidth + this.spaceX), y: line * this.pitch };
  }

  /** The rows that can be seen at a scroll value, from the first to before the last. */
  seenAt(value: number): { from: number; to: number } {
    if (this.pitch <= 0) return { from: 0, to: this.count };
    const first = Math.floor((value - this.cellLength) / this.pitch) + 1;
    const end = Math.ceil((value + this.viewLength) / this.pitch);
    return {
      from: Math.max(first, 0) * this.perLine,
      to: Math.min(end * this.perLine, this.count),
    };
  }

  /** Scroll value that puts the line of a row at the start. */
  valueOf(index: number): number {
    return Math.floor(index / this.perLine) * this.pitch;
  }

  private get perLine(): number {
    if (this.horizontal) return this.rows || fitting(this.height, this.cellHeight, this.spaceY);
    return this.columns || fitting(this.width, this.cellWidth, this.spaceX);
  }

  private get lines(): number {
    return Math.ceil(this.count / this.perLine);
  }

  private get cellLength(): number {
    return this.horizontal ? this.cellWidth : this.cellHeight;
  }

  /** From the start of one line to that of the next. */
  private get pitch(): number {
    const space = this.horizontal ? this.spaceX : this.spaceY;
    const gaps = this.lines - 1;
    if (!this.looseness || gaps < 1) return this.cellLength + space;
    const spare = this.viewLength - spanOf(this.lines, this.cellLength, space);
    return this.cellLength + space + clamp(Math.floor(spare / gaps), 0, this.looseness);
  }

  private get viewLength(): number {
    if (this.horizontal) return this.width ?? this.naturalWidth;
    return this.height ?? this.naturalHeight;
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}

function limited(lines: number, most: number): number {
  return most ? Math.min(lines, most) : lines;
}

function spanOf(cells: number, length: number, gap: number): number {
  return cells ? cells * (length + gap) - gap : 0;
}

function fitting(room: number | null, length: number, gap: number): number {
  if (room === null || length + gap <= 0) return 1;
  return Math.max(Math.floor((room + gap) / (length + gap)), 1);
}
