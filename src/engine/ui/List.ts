import { classes, type RuntimeNames } from '../core/ClassRegistry';
import { timer } from '../core/timers';
import { Box } from '../display/Box';
import type { Sprite } from '../display/Sprite';
import type { PointerInfo } from '../input/PointerInfo';
import { makeNode } from '../scene/makeNode';
import type { SceneNode } from '../scene/SceneNode';
import { cellPace } from './cellPace';
import { ListGrid } from './ListGrid';
import { MoreMark } from './MoreMark';
import { ScrollBar } from './ScrollBar';
import { Selector } from './Selector';
import { pivotFromLeft, pivotFromTop, shownHeight, shownWidth } from './shownSize';

/** What a cell shows. */
type Row<C extends Sprite> = C['dataSource'];

/** Written as a method so that a handler may ask for the class of its cells. */
type CellHandler<C> = { call(cell: C, index: number): void }['call'];

/**
 * Shows the rows of an array in cells of one kind, in as many columns and rows as are set or fit;
 * what does not fit is scrolled to. Only rows that can be seen have a cell, and cells are used
 * again for other rows: what belongs to a row is kept in the row.
 *
 * In a page, many new cells are made over several frames, the first ones at once. `cellOf` has them all.
 */
export class List<C extends Sprite = Sprite> extends Selector {
  /** Picture that marks lists which go on below their edge; none at first. */
  static moreSkin = '';

  override dataProperty = 'array';
  override control = true;

  /** Runs after a cell has got its row. */
  renderHandler: CellHandler<C> | null = null;

  /** Whether taps select; code always can. */
  selectEnable = false;

  /** Whether the list marks by itself that it goes on below; false where its window does. */
  marksMore = true;

  /** Whether cells may come one after the other; those of a bar of tabs come together. */
  protected readonly canWait: boolean = true;

  readonly #grid = new ListGrid();
  /** Holds the cells and is moved by scrolling. */
  readonly #content = new Box();
  readonly #drawn = new Map<number, C>();
  readonly #idle: C[] = [];
  /** The rows that have cells: from one to before the other. */
  #shown = { from: 0, to: 0 };

  #rowData: Row<C>[] | null = null;
  #template: SceneNode | null = null;
  #cellNames: RuntimeNames = {};
  #bar: ScrollBar | null = null;
  #more: MoreMark | null = null;
  /** Whether cells are still to be made. */
  #late = false;

  override setUp(): void {
    super.setUp();
    this.addChild(this.#content);
    this.on('click', this, this.#cellClicked);
  }

  /** The rows; an empty one is shown by a cell that gets none. */
  get array(): Row<C>[] | null {
    return this.#rowData;
  }

  set array(value: Row<C>[] | null) {
    this.#rowData = value;
    this.refresh();
  }

  /** Describes the cells, which should have a size. */
  get cell(): SceneNode | null {
    return this.#template;
  }

  set cell(value: SceneNode | null) {
    this.#template = value;
    this.#cellNames = classes.currentNames;
    for (const cell of [...this.#drawn.values(), ...this.#idle]) cell.destroy();
    this.#drawn.clear();
    this.#idle.length = 0;
    this.#grid.cellWidth = 0;
    this.#grid.cellHeight = 0;
    if (this.#rowData) this.refresh();
  }

  /** Cells side by side; 0 takes as many as fit, one in a list without a width. */
  get columns(): number {
    return this.#grid.columns;
  }

  set columns(value: number) {
    this.#grid.columns = value;
    this.#placeCells();
  }

  /** Cells below one another; in a list without a height no more than these are seen at once. */
  get rows(): number {
    return this.#grid.rows;
  }

  set rows(value: number) {
    this.#grid.rows = value;
    this.#placeCells();
  }

  get spaceX(): number {
    return this.#grid.spaceX;
  }

  set spaceX(value: number) {
    this.#grid.spaceX = value;
    this.#placeCells();
  }

  get spaceY(): number {
    return this.#grid.spaceY;
  }

  set spaceY(value: number) {
    this.#grid.spaceY = value;
    this.#placeCells();
  }

  /** How much further apart lines may stand where the list has room for all of them. */
  get looseness(): number {
    return this.#grid.looseness;
  }

  set looseness(value: number) {
    this.#grid.looseness = value;
    this.#placeCells();
  }

  /** Fills and scrolls from left to right instead of from top to bottom. */
  get horizontal(): boolean {
    return this.#grid.horizontal;
  }

  set horizontal(value: boolean) {
    this.#grid.horizontal = value;
    if (this.#bar) this.#bar.horizontal = value;
    this.#placeCells();
  }

  get scrollBar(): ScrollBar {
    if (!this.#bar) {
      this.#bar = new ScrollBar(this, this.horizontal);
      this.#bar.on('change', this, this.#scrolled);
      this.#bar.max = this.#grid.overflow;
    }
    return this.#bar;
  }

  /** The cells that are there, in the order of their rows. */
  get cells(): C[] {
    return [...this.#drawn].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  /** None for a row that is out of sight. */
  cellOf(index: number): C | null {
    const isSeen = index >= this.#shown.from && index < this.#shown.to;
    if (this.#late && isSeen && !this.#drawn.has(index)) this.#showRows(false, false);
    return this.drawnCell(index);
  }

  /** A cell like the list's own, for use elsewhere. */
  makeCell(): C {
    const template = this.#template ?? { type: 'Box' };
    return classes.during(this.#cellNames, () => makeNode(template)) as C;
  }

  /** Gives every cell its row again. */
  refresh(): void {
    this.#countRows();
    if (this.selectedIndex >= this.#grid.count) this.moveMark(-1);
    this.#updateRange();
    this.#showRows(true);
    this.#hideIdle();
  }

  /** Puts a row in front of another one; the cells of the others keep what they show. */
  insert(index: number, row: Row<C>): void {
    this.#rowData ??= [];
    this.#rowData.splice(index, 0, row);
    this.#shift(index, 1);
    this.#countRows();
    this.#placeCells();
  }

  replace(index: number, row: Row<C>): void {
    if (!this.#rowData || !this.#hasRow(index)) return;
    this.#rowData[index] = row;
    const cell = this.#drawn.get(index);
    if (cell) this.#bind(cell, index);
  }

  remove(index: number): void {
    if (!this.#rowData || !this.#hasRow(index)) return;
    this.#rowData.splice(index, 1);
    this.#release(index);
    if (this.selectedIndex === index) this.moveMark(-1);
    this.#shift(index + 1, -1);
    this.#countRows();
    this.#placeCells();
  }

  /** Puts the line of a row at the start of what is seen, as far as there is content below it. */
  scrollTo(index: number): void {
    if (this.#grid.overflow > 0) this.scrollBar.value = this.#grid.valueOf(index);
  }

  /** Marks the cell of a row: its child "selectBox" is shown for the selected one only. */
  protected setSelect(index: number, selected: boolean): void {
    const mark = this.drawnCell(index)?.childByName('selectBox');
    if (mark) mark.visible = selected;
  }

  /** For `setSelect`, which runs again as soon as a row has got its cell. */
  protected drawnCell(index: number): C | null {
    return this.#drawn.get(index) ?? null;
  }

  protected override naturalWidth(): number {
    return this.#grid.naturalWidth;
  }

  protected override naturalHeight(): number {
    return this.#grid.naturalHeight;
  }

  /** The size rests on the number of rows, not on where cells stand. */
  protected override contentChanged(): void {}

  protected override sizeWritten(): void {
    this.#grid.width = this.hasWidth ? this.width : null;
    this.#grid.height = this.hasHeight ? this.height : null;
    this.#placeCells();
  }

  #cellClicked(info: PointerInfo): void {
    if (!this.selectEnable) return;
    const cell = info.chain[info.chain.indexOf(this.#content) - 1];
    for (const [index, own] of this.#drawn) {
      if (own === cell) this.choose(index, info);
    }
  }

  // ---- cells and rows ----

  #hasRow(index: number): boolean {
    return index >= 0 && index < (this.#rowData?.length ?? 0);
  }

  /** Takes in how many rows there are; the first cell tells the size of all. */
  #countRows(): void {
    this.#grid.count = this.destroyed ? 0 : (this.#rowData?.length ?? 0);
    const hasNone = this.#idle.length + this.#drawn.size === 0;
    if (this.#grid.count > 0 && hasNone) cellPace.during(() => this.#addCell());
  }

  #addCell(): C {
    const cell = this.makeCell();
    cell.control = true;
    cell.visible = false;
    this.#idle.push(cell);
    this.#content.addChild(cell);
    if (this.#grid.cellWidth === 0) this.#grid.cellWidth = shownWidth(cell);
    if (this.#grid.cellHeight === 0) this.#grid.cellHeight = shownHeight(cell);
    return cell;
  }

  #bind(cell: C, index: number): void {
    cell.visible = true;
    this.#place(cell, index);
    this.setSelect(index, index === this.selectedIndex);
    cell.dataSource = this.#rowData?.[index];
    this.renderHandler?.(cell, index);
  }

  #place(cell: C, index: number): void {
    const { x, y } = this.#grid.placeOf(index);
    cell.pos(x + pivotFromLeft(cell), y + pivotFromTop(cell));
  }

  #release(index: number): void {
    const cell = this.#drawn.get(index);
    if (!cell) return;
    this.#drawn.delete(index);
    this.#idle.push(cell);
  }

  /** While scrolling, cells that went out of sight may as well stay where they are. */
  #hideIdle(): void {
    for (const cell of this.#idle) cell.visible = false;
  }

  /** Rows that came into view get a cell; `all` gives the others their rows again too. */
  #showRows(all: boolean, waits = this.canWait): void {
    const { from, to } = this.#grid.seenAt(this.#bar?.value ?? 0);
    this.#shown = { from, to };
    for (const index of this.#drawn.keys()) {
      if (index < from || index >= to) this.#release(index);
    }
    this.#late = false;
    // A handler may change the number of rows.
    for (let index = from; index < Math.min(to, this.#grid.count); index++) {
      const own = this.#drawn.get(index);
      if (own && !all) continue;
      if (own) this.#bind(own, index);
      else if (waits && this.#idle.length === 0 && cellPace.isSpent) this.#late = true;
      else cellPace.during(() => this.#bind(this.#takeCell(index), index));
    }
    if (this.#late) timer.frameOnce(1, this, this.#showLate);
  }

  #showLate(): void {
    if (this.#late) this.#showRows(false);
  }

  #takeCell(index: number): C {
    if (this.#idle.length === 0) this.#addCell();
    const cell = this.#idle.pop()!;
    this.#drawn.set(index, cell);
    if (this.spaceX < 0 || this.spaceY < 0) this.#stackAfter(cell, this.#drawn.get(index - 1));
    return cell;
  }

  /** Cells that overlap lie above one another in the order of their rows. */
  #stackAfter(cell: C, before: C | undefined): void {
    const old = this.#content.childIndex(cell);
    const place = before ? this.#content.childIndex(before) + 1 : 0;
    const next = old < place ? place - 1 : place;
    if (next !== old) this.#content.setChildIndex(cell, next);
  }

  /** Cells from a row on now stand for the row before or behind. */
  #shift(from: number, by: number): void {
    const moved = [...this.#drawn].filter(([index]) => index >= from);
    for (const [index] of moved) this.#drawn.delete(index);
    for (const [index, cell] of moved) this.#drawn.set(index + by, cell);
    if (this.selectedIndex >= from) this.renumberSelection(this.selectedIndex + by);
  }

  #placeCells(): void {
    if (!this.#rowData) return;
    for (const [index, cell] of this.#drawn) this.#place(cell, index);
    this.#updateRange();
    this.#showRows(false);
    this.#hideIdle();
  }

  // ---- scrolling ----

  #updateRange(): void {
    const { overflow } = this.#grid;
    if (overflow > 0 || this.#bar) this.scrollBar.max = overflow;
    this.#cutOff();
    this.#markMore();
    super.contentChanged();
  }

  /** Only the cells end at the edges: the mark stands on the lower one. */
  #cutOff(): void {
    if (this.#grid.overflow === 0) {
      this.#content.clip = null;
      return;
    }
    const { x, y } = this.#content;
    this.#content.clip = { x: -x, y: -y, width: this.width, height: this.height };
  }

  #markMore(): void {
    const marked = List.moreSkin !== '' && this.marksMore && !this.horizontal;
    if (marked && this.#grid.overflow > 0)
      this.#more ??= this.addChild(new MoreMark(List.moreSkin));
    if (marked) this.#more?.follow(this.scrollBar);
    else if (this.#more) this.#more.visible = false;
  }

  #scrolled(): void {
    const { value } = this.scrollBar;
    this.#markMore();
    this.#content.pos(this.horizontal ? -value : 0, this.horizontal ? 0 : -value);
    this.#cutOff();
    const { from, to } = this.#grid.seenAt(value);
    if (from !== this.#shown.from || to !== this.#shown.to) this.#showRows(false);
  }
}
