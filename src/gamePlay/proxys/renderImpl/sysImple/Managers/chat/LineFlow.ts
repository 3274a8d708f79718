import { type Box, makeNode, type Panel } from '#engine';
import type { ChatLine } from './ChatLine';
import type { ChatMsgBox } from './ChatMsgBox';
import type { SysMsgItem } from './SysMsgItem';

type LineCell = ChatMsgBox | SysMsgItem;

/** Chat lines below one another. Only those that can be seen have a cell. */
export class LineFlow {
  private lines: readonly ChatLine[] = [];
  private newest: ChatLine | undefined;

  /** Where each line begins, and the end of the last one. */
  private edges: number[] = [0];

  private readonly cells = new Map<ChatLine, LineCell>();

  /** Cells without a line, by their layouts. They stay where they are, with their pictures. */
  private readonly idle: Record<string, LineCell[]> = {};

  /** A line is laid out once to know its height, however often it is shown. */
  private readonly heights = new WeakMap<ChatLine, number>();

  /** What lines are measured with, by their layouts. */
  private readonly rulers: Record<string, LineCell> = {};

  constructor(
    private readonly panel: Panel,
    private readonly box: Box,
    private readonly layoutOf: (line: ChatLine) => string,
  ) {
    panel.scrollBar.on('change', this, this.showSeen);
  }

  /** Shows the lines from the oldest on. A new one is seen at once; else the panel stays where it is. */
  show(lines: readonly ChatLine[]): void {
    const newest = lines.at(-1);
    this.lines = lines;
    this.edges = [0];
    for (const line of lines) this.edges.push(this.edges.at(-1)! + this.heightOf(line));
    this.box.height = this.edges.at(-1)!;
    // What is known of the speakers may have changed.
    for (const [line, cell] of this.cells) cell.dataSource = line;
    if (newest !== this.newest) this.panel.scrollToEnd();
    this.newest = newest;
    this.showSeen();
  }

  showNewest(): void {
    this.panel.scrollToEnd();
  }

  private heightOf(line: ChatLine): number {
    const known = this.heights.get(line);
    if (known !== undefined) return known;
    const layout = this.layoutOf(line);
    this.rulers[layout] ??= makeNode(layout) as LineCell;
    const ruler = this.rulers[layout];
    ruler.dataSource = line;
    this.heights.set(line, ruler.height);
    return ruler.height;
  }

  private showSeen(): void {
    const { value } = this.panel.scrollBar;
    const end = value + this.panel.height;
    const { edges } = this;
    const seen = this.lines.filter((_, i) => edges[i + 1]! > value && edges[i]! < end);
    for (const [line, cell] of this.cells) if (!seen.includes(line)) this.release(line, cell);
    for (const line of seen) {
      const cell = this.cells.get(line) ?? this.take(line);
      cell.y = edges[this.lines.indexOf(line)]!;
    }
  }

  private take(line: ChatLine): LineCell {
    const layout = this.layoutOf(line);
    const cell = this.idle[layout]?.pop() ?? this.box.addChild(makeNode(layout) as LineCell);
    this.cells.set(line, cell);
    cell.visible = true;
    cell.dataSource = line;
    return cell;
  }

  private release(line: ChatLine, cell: LineCell): void {
    const layout = this.layoutOf(line);
    this.idle[layout] ??= [];
    this.idle[layout].push(cell);
    this.cells.delete(line);
    cell.visible = false;
  }
}
