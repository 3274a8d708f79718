import { fittingStart, heldBy, splitPieces } from '../text/breakLines';
import { type Align, lineHeightOf, type TextLook } from '../text/TextLook';
import { textWidths } from '../text/textWidths';
import type { Paragraph, PictureRun, TextRun } from './parseMarkup';

export interface RichLook extends TextLook {
  /** Height of every line, whatever it holds; 0 follows the content. */
  lineHeight: number;
  wordWrap: boolean;
}

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface TextBox extends Box {
  run: TextRun;
  text: string;
  look: TextLook;
}

export interface PictureBox extends Box {
  run: PictureRun;
}

export interface RichLayout {
  boxes: (TextBox | PictureBox)[];
  width: number;
  height: number;
}

interface Line {
  align: Align;
  boxes: (TextBox | PictureBox)[];
  width: number;
}

/** Lines and boxes after which a text ends: more than anybody reads, and all that a page can bear. */
const mostParts = 2000;

const shares = { left: 0, center: 0.5, right: 1 };

/**
 * Places the runs of a text. `room` is the width for breaking and aligning lines; without one the
 * widest line stands for it.
 */
export function layoutRich(
  paragraphs: readonly Paragraph[],
  look: RichLook,
  room: number | null,
  sizeOf: (run: PictureRun) => { width: number; height: number },
): RichLayout {
  const lines = new LineFiller(look, room, sizeOf).fill(paragraphs);
  const width = lines.reduce((widest, line) => Math.max(widest, line.width), 0);
  let y = 0;
  lines.forEach((line, index) => {
    if (index > 0) y += look.leading;
    const height = look.lineHeight || contentHeight(line, look);
    const x = Math.max(0, (room ?? width) - line.width) * shares[line.align];
    const largest = largestFont(line);
    for (const box of line.boxes) {
      box.x += x;
      box.y += y + (isText(box) ? textTop(box, largest, height) : (height - box.height) / 2);
    }
    y += height;
  });
  return { boxes: lines.flatMap((line) => line.boxes), width, height: y };
}

export function isText(box: TextBox | PictureBox): box is TextBox {
  return box.run.kind === 'text';
}

function contentHeight(line: Line, look: RichLook): number {
  if (line.boxes.length === 0) return lineHeightOf(look.fontSize);
  return Math.max(...line.boxes.map((box) => box.height));
}

/** The largest text stands in the middle of the line, the others on its baseline. */
function textTop(box: TextBox, largest: number, height: number): number {
  const top = (height - lineHeightOf(largest)) / 2;
  return top + baselineOf(largest) - baselineOf(box.look.fontSize);
}

function largestFont({ boxes }: Line): number {
  return Math.max(0, ...boxes.map((box) => (isText(box) ? box.look.fontSize : 0)));
}

function baselineOf(fontSize: number): number {
  return lineHeightOf(fontSize) / 2 + fontSize * 0.35;
}

/** Puts runs into lines, one piece after the other. */
class LineFiller {
  private readonly lines: Line[] = [];
  private line!: Line;
  private parts = 0;

  constructor(
    private readonly look: RichLook,
    private readonly room: number | null,
    private readonly sizeOf: (run: PictureRun) => { width: number; height: number },
  ) {}

  fill(paragraphs: readonly Paragraph[]): Line[] {
    for (const { align, runs } of paragraphs) {
      if (this.parts >= mostParts) break;
      this.addLine(align ?? this.look.align);
      for (const [index, run] of runs.entries()) {
        if (this.parts >= mostParts) break;
        if (run.kind === 'text') this.addText(run, runs[index + 1]);
        else this.addPicture(run);
      }
    }
    return this.lines;
  }

  private addLine(align: Align): void {
    this.line = { align, boxes: [], width: 0 };
    this.lines.push(this.line);
    this.parts++;
  }

  private addText(run: TextRun, next?: TextRun | PictureRun): void {
    const look: TextLook = { ...this.look, ...run.look };
    const room = this.look.wordWrap && this.room !== null ? this.room : Number.POSITIVE_INFINITY;
    const limit = room + look.letterSpacing;
    const measure = (part: string) => textWidths.sum(part, look);
    let text = '';
    let used = 0;
    const pieces = splitPieces(run.text);
    for (const [index, piece] of pieces.entries()) {
      const held = next && index === pieces.length - 1 ? this.widthHeldBy(run, next) : 0;
      if (this.line.width + used + measure(piece.trimEnd()) + held <= limit) {
        text += piece;
        used += measure(piece);
        continue;
      }
      this.addBox(run, text, look);
      text = piece;
      if (this.line.boxes.length > 0) {
        this.addLine(this.line.align);
        text = piece.trimStart();
      }
      for (let start = fittingStart(text, limit, measure); start !== text; ) {
        if (this.parts >= mostParts) return;
        this.addBox(run, start, look);
        this.addLine(this.line.align);
        text = text.slice(start.length);
        start = fittingStart(text, limit, measure);
      }
      used = measure(text);
    }
    this.addBox(run, text, look);
  }

  /** The width of what must stay in one line with the end of a run. */
  private widthHeldBy({ text }: TextRun, next: TextRun | PictureRun): number {
    if (next.kind !== 'text') return 0;
    return textWidths.sum(heldBy(text, next.text), { ...this.look, ...next.look });
  }

  private addBox(run: TextRun, text: string, look: TextLook): void {
    if (text === '') return;
    const width = textWidths.line(text, look);
    const height = lineHeightOf(look.fontSize);
    this.line.boxes.push({ run, text, look, x: this.line.width, y: 0, width, height });
    this.line.width += width;
    this.parts++;
  }

  private addPicture(run: PictureRun): void {
    const size = this.sizeOf(run);
    const width = size.width * Math.abs(run.scaleX);
    const height = size.height * Math.abs(run.scaleY);
    const { wordWrap } = this.look;
    const full = this.room !== null && this.line.width + width > this.room;
    if (wordWrap && full && this.line.boxes.length > 0) this.addLine(this.line.align);
    this.line.boxes.push({ run, x: this.line.width + run.x, y: run.y, width, height });
    this.line.width += width;
    this.parts++;
  }
}
