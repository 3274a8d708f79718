import { BitmapText } from 'pixi.js';
import { Label } from './Label';
import { bitmapFonts, type GlyphFont } from './text/BitmapFonts';

/**
 * A text whose letters are pictures. It shows plain text until its font has come, and where the
 * font lacks a letter.
 *
 * Raises 'loaded' when the font is there.
 */
export class BmpFontLabel extends Label {
  #name = '';
  #font: GlyphFont | null = null;

  override get font(): string {
    return this.#name;
  }

  /** Name of the bitmap font. */
  override set font(value: string | null | undefined) {
    const name = value ?? '';
    if (name === this.#name) return;
    this.#name = name;
    this.#font = null;
    if (name === '') this.textChanged();
    else if (bitmapFonts.get(name)) this.#take(name);
    else bitmapFonts.load(name, () => this.#take(name));
  }

  protected override lineWidth(line: string): number {
    return this.#usable?.width(line) ?? super.lineWidth(line);
  }

  protected override get lineHeight(): number {
    return this.#usable?.lineHeight ?? super.lineHeight;
  }

  protected override drawText(text: string): void {
    const font = this.#usable;
    if (!font) {
      super.drawText(text);
      return;
    }
    this.showText(BitmapText, text, font.style).tint = 0xffffff;
    this.placeText();
  }

  get #usable(): GlyphFont | null {
    return this.#font?.has(this.text) ? this.#font : null;
  }

  #take(name: string): void {
    if (name !== this.#name || this.destroyed) return;
    this.#font = bitmapFonts.get(name);
    this.textChanged();
    if (this.#font) this.event('loaded');
  }
}
