import { BitmapText, Graphics, Text, type TextStyle } from 'pixi.js';
import { beforeDraw } from '../core/timers';
import { type Margins, parseMargins } from './margins';
import { Sprite } from './Sprite';
import { breakLines, fittingStart } from './text/breakLines';
import { colorNumber, isColor } from './text/colors';
import { digitFonts } from './text/DigitFonts';
import {
  type Align,
  lineHeightOf,
  type TextLook,
  textDefaults,
  type VAlign,
} from './text/TextLook';
import { textStyle } from './text/textStyles';
import { textWidths } from './text/textWidths';

/**
 * What happens to lines that a sized text has no room for. With 'shrink' a single line gets smaller
 * letters, and what cannot be read any smaller ends in "…".
 */
export type Overflow = 'visible' | 'hidden' | 'scroll' | 'shrink';

/** Smaller letters cannot be read on a phone. */
const leastSize = 16;

/** Where the free room of a sized text goes, as the share that lies before the text. */
const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/**
 * Pixels up to which a text is shown in each direction. No screen is that large, and graphics cards
 * take no larger pictures.
 */
const longestSide = 8192;

const black = /^#0{3}(0{3})?$/;

/** Characters that have colours of their own. */
const emoji = /\p{Emoji_Presentation}/u;

/** A text in one look. It is as large as its text unless sized. */
export class Label extends Sprite {
  #text = '';
  #look: TextLook = {
    ...textDefaults,
    bold: false,
    stroke: 0,
    strokeColor: '#000000',
    align: 'left',
    leading: 0,
    letterSpacing: 0,
  };
  #valign: VAlign = 'top';
  #wraps = false;
  #padding = '';
  #margins = parseMargins('');
  #bgColor = '';
  #ground: Graphics | null = null;
  #overflow: Overflow = 'visible';
  #scrollY = 0;
  /** The text as it is broken into lines, and their widths; none until somebody asks. */
  #lines: readonly string[] | null = null;
  #widest = 0;
  /** Size of the letters; smaller than that of the look for a text that has been shrunk. */
  #shownSize = textDefaults.fontSize;
  #fontsSeen = textWidths.version;

  constructor() {
    super();
    this.dataProperty = 'text';
  }

  get text(): string {
    return this.#text;
  }

  /** Numbers are accepted, nothing is an empty text. */
  set text(value: string | number | null | undefined) {
    const text = String(value ?? '').replaceAll('\r\n', '\n');
    if (text === this.#text) return;
    this.#text = text;
    this.textChanged();
  }

  get font(): string {
    return this.#look.font;
  }

  set font(value: string) {
    this.#reshape('font', value);
  }

  get fontSize(): number {
    return this.#look.fontSize;
  }

  set fontSize(value: number) {
    if (value > 0) this.#reshape('fontSize', value);
  }

  get bold(): boolean {
    return this.#look.bold;
  }

  set bold(value: boolean) {
    this.#reshape('bold', value);
  }

  get color(): string {
    return this.#look.color;
  }

  set color(value: string) {
    this.#repaint('color', isColor(value) ? value : textDefaults.color);
  }

  /** Width of the outline; it takes no room. */
  get stroke(): number {
    return this.#look.stroke;
  }

  set stroke(value: number) {
    this.#repaint('stroke', value);
  }

  get strokeColor(): string {
    return this.#look.strokeColor;
  }

  set strokeColor(value: string) {
    this.#repaint('strokeColor', isColor(value) ? value : '#000000');
  }

  get align(): Align {
    return this.#look.align;
  }

  set align(value: Align) {
    this.#repaint('align', value);
  }

  get valign(): VAlign {
    return this.#valign;
  }

  set valign(value: VAlign) {
    this.#valign = value;
    this.#drawLater();
  }

  /** Breaks lines at the written width. */
  get wordWrap(): boolean {
    return this.#wraps;
  }

  set wordWrap(value: boolean) {
    this.#wraps = value;
    this.textChanged();
  }

  /** Room between two lines. */
  get leading(): number {
    return this.#look.leading;
  }

  set leading(value: number) {
    this.#reshape('leading', value);
  }

  get letterSpacing(): number {
    return this.#look.letterSpacing;
  }

  set letterSpacing(value: number) {
    this.#reshape('letterSpacing', value);
  }

  /** Inner margins "top,right,bottom,left". */
  get padding(): string {
    return this.#padding;
  }

  set padding(value: string) {
    this.#padding = value;
    this.#margins = parseMargins(value);
    this.textChanged();
  }

  /** Fills the whole label; an empty text shows none. */
  get bgColor(): string {
    return this.#bgColor;
  }

  set bgColor(value: string) {
    this.#bgColor = value;
    this.#drawLater();
  }

  get overflow(): Overflow {
    return this.#overflow;
  }

  set overflow(value: Overflow) {
    this.#overflow = value;
    if (!this.#clips) this.clip = null;
    this.#lines = null;
    this.#drawLater();
  }

  /** How far a text with scrolling overflow is scrolled down. */
  get scrollY(): number {
    return Math.min(this.#scrollY, this.maxScrollY);
  }

  set scrollY(value: number) {
    this.#scrollY = Math.max(0, Math.min(value, this.maxScrollY));
    this.#drawLater();
  }

  get maxScrollY(): number {
    if (this.#overflow !== 'scroll') return 0;
    const { top, bottom } = this.#margins;
    return Math.max(0, this.textHeight - (this.height - top - bottom));
  }

  /** Width of the widest line. */
  get textWidth(): number {
    this.#measure();
    return this.#widest;
  }

  get textHeight(): number {
    const { length } = this.#measure();
    return length * this.lineHeight + (length - 1) * this.#look.leading;
  }

  /** The text as it is broken into lines. */
  get lines(): readonly string[] {
    return this.#measure();
  }

  /** Called after a change of words or look that can change the size. */
  protected textChanged(): void {
    this.#lines = null;
    this.#fontsSeen = textWidths.version;
    this.#drawLater();
    if (!this.hasWidth || !this.hasHeight) this.sizeChanged();
  }

  /** What is drawn in the place of `text`. */
  protected get shownText(): string {
    return this.#text;
  }

  protected get shownColor(): string {
    return this.#look.color;
  }

  protected get margins(): Readonly<Margins> {
    return this.#margins;
  }

  protected get look(): Readonly<TextLook> {
    return this.#look;
  }

  protected lineWidth(line: string): number {
    return textWidths.line(line, this.#shownLook);
  }

  protected get lineHeight(): number {
    return lineHeightOf(this.#look.fontSize);
  }

  /** Draws a text that is broken into lines already. */
  protected drawText(text: string): void {
    const { stroke, strokeColor } = this.#look;
    const color = this.shownColor;
    // One white text under a tint serves all colours, as long as its outline is black.
    const tinted = (stroke <= 0 || black.test(strokeColor)) && !emoji.test(text);
    const look = this.#shownLook;
    const digits = tinted ? digitFonts.find(text, look) : null;
    const view = digits
      ? this.showText(BitmapText, text, digits.style)
      : this.showText(Text, text, textStyle(look, tinted ? '#ffffff' : color));
    const tint = (tinted ? colorNumber(color) : null) ?? 0xffffff;
    if (view.tint !== tint) view.tint = tint;
    this.placeText(digits?.left, digits?.top);
  }

  /** Shows a text in a style, by the present object when it is of that kind. */
  protected showText<V extends Text | BitmapText>(
    type: new (options: { text: string; style: TextStyle; roundPixels: boolean }) => V,
    text: string,
    style: TextStyle,
  ): V {
    const old = this.ownView;
    if (!(old instanceof type)) {
      const view = new type({ text, style, roundPixels: true });
      this.showView(view);
      return view;
    }
    old.text = text;
    // Taking the same style again would go through all its texts.
    if (old.style !== style) old.style = style;
    return old;
  }

  /** Puts the text where alignment, margins and scrolling want it. */
  protected placeText(lineLeft = 0, lineTop = 0): void {
    const { top, right, bottom, left } = this.#margins;
    const { align, stroke } = this.#look;
    let x = left + lineLeft;
    let y = top + lineTop - this.scrollY + this.#sunk;
    if (this.hasWidth && align !== 'left') {
      const spare = this.width - left - right - this.textWidth;
      // Of what does not fit the beginning is seen.
      x += (this.#overflow === 'visible' ? spare : Math.max(spare, 0)) * shares[align];
    }
    if (this.hasHeight && this.#valign !== 'top') {
      y += (this.height - top - bottom - this.textHeight) * shares[this.#valign];
    }
    this.moveView(x - stroke / 2, y - stroke / 2);
  }

  protected override enteredStage(): void {
    if (this.#fontsSeen !== textWidths.version) this.textChanged();
  }

  override refreshTexts(): void {
    super.refreshTexts();
    this.textChanged();
  }

  protected override naturalWidth(): number {
    return this.textWidth + this.#margins.left + this.#margins.right;
  }

  protected override naturalHeight(): number {
    return this.textHeight + this.#margins.top + this.#margins.bottom;
  }

  protected override sizeWritten(): void {
    if (this.#wraps || this.#shrinks) this.#lines = null;
    this.#drawLater();
  }

  /** Takes a part of the look that can change the size. */
  #reshape<K extends keyof TextLook>(key: K, value: TextLook[K]): void {
    if (value === this.#look[key]) return;
    this.#look[key] = value;
    this.textChanged();
  }

  #repaint<K extends keyof TextLook>(key: K, value: TextLook[K]): void {
    if (value === this.#look[key]) return;
    this.#look[key] = value;
    this.#drawLater();
  }

  #measure(): readonly string[] {
    if (this.#lines) return this.#lines;
    this.#shownSize = this.#look.fontSize;
    const all = this.#wraps && this.hasWidth ? this.#breakLines() : this.shownText.split('\n');
    if (this.#shrinks && all.length === 1) all[0] = this.#shrink(all[0]!);
    const step = Math.max(this.lineHeight + this.#look.leading, 1);
    const lines = all.slice(0, Math.ceil(longestSide / step)).map((line) => this.#cutLine(line));
    this.#widest = lines.reduce((widest, line) => Math.max(widest, this.lineWidth(line)), 0);
    this.#lines = lines;
    return lines;
  }

  #breakLines(): string[] {
    const { left, right } = this.#margins;
    const room = this.width - left - right + this.#look.letterSpacing;
    return breakLines(this.shownText, room, this.#widthOf);
  }

  get #shownLook(): TextLook {
    const look = this.#look;
    return this.#shownSize === look.fontSize ? look : { ...look, fontSize: this.#shownSize };
  }

  /** Smaller letters stand in the middle of the line. */
  get #sunk(): number {
    return (lineHeightOf(this.#look.fontSize) - lineHeightOf(this.#shownSize)) / 2;
  }

  get #shrinks(): boolean {
    return this.#overflow === 'shrink' && this.hasWidth && !this.#wraps;
  }

  get #clips(): boolean {
    return this.#overflow === 'hidden' || this.#overflow === 'scroll';
  }

  /** Finds the size in which a line fits; what is left of it in the least one. */
  #shrink(line: string): string {
    const { fontSize } = this.#look;
    const room = this.width - this.#margins.left - this.#margins.right;
    const width = this.lineWidth(line);
    if (width <= room) return line;
    this.#shownSize = Math.max(
      Math.min(leastSize, fontSize),
      Math.floor((fontSize * room) / width),
    );
    // Half a number would be another one.
    if (this.lineWidth(line) <= room || /^[\d\s.,:+\-/%]*$/.test(line)) return line;
    return `${fittingStart(line, room - this.#widthOf('…'), this.#widthOf)}…`;
  }

  #cutLine(line: string): string {
    return this.#isShort(line) ? line : fittingStart(line, longestSide, this.#widthOf);
  }

  /** Characters are hardly ever wider than high. */
  #isShort(text: string): boolean {
    return text.length * this.#look.fontSize <= longestSide;
  }

  readonly #widthOf = (part: string) => textWidths.sum(part, this.#shownLook);

  /** Many changes of a text are drawn at once. */
  #drawLater(): void {
    if (!this.destroyed) beforeDraw.call(this, this.#draw);
  }

  #draw(): void {
    const asItStands = !this.#wraps && !this.#shrinks && this.#isShort(this.shownText);
    if (asItStands) this.#shownSize = this.#look.fontSize;
    const text = asItStands ? this.shownText : this.lines.join('\n');
    if (text !== '' || this.ownView) this.drawText(text);
    if (this.ownView) this.ownView.renderable = text !== '';
    this.#drawGround();
  }

  #drawGround(): void {
    if (this.#clips) {
      this.clip = { x: 0, y: 0, width: this.width, height: this.height };
    }
    if (!this.#bgColor && !this.#ground) return;
    if (!this.#ground) {
      this.#ground = new Graphics();
      this.addGround(this.#ground);
    }
    this.#ground.clear();
    if (this.#bgColor) this.#ground.rect(0, 0, this.width, this.height).fill(this.#bgColor);
  }
}
