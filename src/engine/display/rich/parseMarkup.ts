import { isColor } from '../text/colors';
import type { Align } from '../text/TextLook';

/** What markup sets on a piece of text; the label's style stands for the rest. */
export interface RunLook {
  color?: string;
  fontSize?: number;
  stroke?: number;
  strokeColor?: string;
  /** Target of a link, as the label's 'link' hands it out. */
  href?: string;
}

export interface TextRun {
  kind: 'text';
  text: string;
  look: RunLook;
}

export interface PictureRun {
  kind: 'picture';
  src: string;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

export type Run = TextRun | PictureRun;

/** What stands between two forced breaks. */
export interface Paragraph {
  align: Align | null;
  runs: Run[];
}

/** A "<" inside of a tag stands in quotes, or what seemed to be a tag is text. */
const tag = /<(\/?)([a-z!?][\w-]*)((?:"[^"]*"|'[^']*'|[^'"<>])*)>/iy;
/** Words without a value match too, so that none is looked at twice. */
const attribute = /([\w-]+)(?:\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+)))?/g;
const entity = /&(lt|gt|amp|apos|quot|nbsp|#160);/g;
const entities: Record<string, string> = {
  lt: '<',
  gt: '>',
  amp: '&',
  apos: "'",
  quot: '"',
  nbsp: '\u00a0',
  '#160': '\u00a0',
};
const aligns: readonly string[] = ['left', 'center', 'right'] satisfies Align[];
const largestFont = 200;

/**
 * Reads the markup of rich labels: `span`, `p`, `br` and `img`. Other tags are dropped, their text
 * stays; a "<" that begins no tag is text.
 */
export function parseMarkup(markup: string): Paragraph[] {
  return new MarkupReader(markup).read();
}

/** The markup of a text that is to be shown as it stands. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

class MarkupReader {
  private readonly paragraphs: Paragraph[] = [{ align: null, runs: [] }];
  private readonly looks: RunLook[] = [{}];
  /** The next content begins a paragraph of its own. */
  private ended = false;

  constructor(private readonly markup: string) {}

  read(): Paragraph[] {
    const { markup, paragraphs } = this;
    let at = 0;
    while (at < markup.length) {
      tag.lastIndex = at;
      const found = markup[at] === '<' ? tag.exec(markup) : null;
      if (found) {
        this.readTag(found[2]!.toLowerCase(), found[1] === '/', attributesOf(found[3]!));
        at = tag.lastIndex;
        continue;
      }
      const next = markup.indexOf('<', at + 1);
      const end = next < 0 ? markup.length : next;
      this.addText(unescapeText(markup.slice(at, end)));
      at = end;
    }
    // A break at the very end begins no line.
    if (paragraphs.length > 1 && paragraphs.at(-1)!.runs.length === 0) paragraphs.pop();
    return paragraphs;
  }

  private readTag(name: string, closes: boolean, attributes: Record<string, string>): void {
    if (name === 'br') this.addParagraph(this.current.align);
    else if (name === 'p') this.readParagraph(closes, attributes);
    else if (name === 'span') this.readSpan(closes, attributes);
    else if (name === 'img' && !closes) this.current.runs.push(pictureOf(attributes));
  }

  private readParagraph(closes: boolean, attributes: Record<string, string>): void {
    if (closes) {
      this.ended = true;
      return;
    }
    if (this.ended || this.paragraphs.at(-1)!.runs.length > 0) this.addParagraph(null);
    const align = attributes.align ?? '';
    if (aligns.includes(align)) this.current.align = align as Align;
  }

  private readSpan(closes: boolean, attributes: Record<string, string>): void {
    if (!closes) this.looks.push({ ...this.looks.at(-1), ...lookOf(attributes) });
    else if (this.looks.length > 1) this.looks.pop();
  }

  private addText(text: string): void {
    text.split('\n').forEach((line, index) => {
      if (index > 0) this.addParagraph(this.current.align);
      if (line === '') return;
      this.current.runs.push({ kind: 'text', text: line, look: this.looks.at(-1)! });
    });
  }

  private addParagraph(align: Align | null): void {
    this.ended = false;
    this.paragraphs.push({ align, runs: [] });
  }

  private get current(): Paragraph {
    if (this.ended) this.addParagraph(null);
    return this.paragraphs.at(-1)!;
  }
}

function attributesOf(text: string): Record<string, string> {
  const attributes: Record<string, string> = {};
  for (const [, name, single, double, bare] of text.matchAll(attribute)) {
    const value = single ?? double ?? bare;
    if (value !== undefined) attributes[name!.toLowerCase()] = unescapeEntities(value);
  }
  return attributes;
}

/** Entries of a style attribute: "color:#ffffff;font-size:20px". */
function entriesOf(style = ''): Record<string, string> {
  const entries: Record<string, string> = {};
  for (const part of style.split(';')) {
    const colon = part.indexOf(':');
    if (colon > 0) entries[part.slice(0, colon).trim()] = part.slice(colon + 1).trim();
  }
  return entries;
}

function lookOf(attributes: Record<string, string>): RunLook {
  const style = entriesOf(attributes.style);
  const look: RunLook = {};
  const color = style.color ?? attributes.color;
  const fontSize = Number.parseFloat(style['font-size'] ?? attributes.size ?? '');
  const stroke = Number.parseFloat(style.stroke ?? '');
  if (isColor(color)) look.color = color;
  if (fontSize > 0) look.fontSize = Math.min(fontSize, largestFont);
  if (stroke >= 0) look.stroke = Math.min(stroke, largestFont);
  if (isColor(style.strokeColor)) look.strokeColor = style.strokeColor;
  if (attributes.href !== undefined) look.href = attributes.href;
  return look;
}

function pictureOf(attributes: Record<string, string>): PictureRun {
  const style = entriesOf(attributes.style);
  const [x, y] = pair(style.translate, 0);
  const [scaleX, scaleY] = pair(style.scale, 1);
  return { kind: 'picture', src: attributes.src ?? '', x, y, scaleX, scaleY };
}

function pair(text: string | undefined, missing: number): [number, number] {
  const [first = missing, second = first] = (text?.match(/-?[\d.]+/g) ?? []).map(Number);
  return [first, second];
}

/** Runs of plain blanks count as one, as everywhere in markup. */
function unescapeText(text: string): string {
  return unescapeEntities(text.replaceAll('\r', '').replace(/[ \t]+/g, ' '));
}

function unescapeEntities(text: string): string {
  return text.replace(entity, (_, name: string) => entities[name]!);
}
