import { BitmapFont, bitmapFontTextParser, Cache, TextStyle, type Texture } from 'pixi.js';
import { guarded } from '../../core/errors';
import { loader } from '../../load/Loader';

/** A font whose glyphs are pictures. */
export class GlyphFont {
  readonly style: TextStyle;

  constructor(
    name: string,
    private readonly font: BitmapFont,
  ) {
    Cache.set(`${name}-bitmap`, font);
    this.style = new TextStyle({ fontFamily: name, fontSize: font.lineHeight, fill: 0xffffff });
  }

  get lineHeight(): number {
    return this.font.lineHeight;
  }

  has(text: string): boolean {
    return [...text].every((char) => char === '\n' || this.font.chars[char]);
  }

  width(line: string): number {
    let width = 0;
    let before = '';
    for (const char of line) {
      const glyph = this.font.chars[char];
      width += (glyph?.xAdvance ?? 0) + (glyph?.kerning[before] ?? 0);
      before = char;
    }
    return width;
  }
}

/** The bitmap fonts "bitmapFont/NAME.fnt": a description as text, its pictures beside it. */
class BitmapFonts {
  private readonly fonts = new Map<string, GlyphFont>();
  private readonly waiting = new Map<string, (() => void)[]>();

  get(name: string): GlyphFont | null {
    return this.fonts.get(name) ?? null;
  }

  /** Calls back when it is known whether there is such a font. */
  load(name: string, done: () => void): void {
    const waiting = this.waiting.get(name);
    if (waiting) {
      waiting.push(done);
      return;
    }
    this.waiting.set(name, [done]);
    loader.load<string>(`bitmapFont/${name}.fnt`, { type: 'text' }, (text) => {
      if (text && bitmapFontTextParser.test(text)) this.loadPages(name, text);
      else this.finish(name, null);
    });
  }

  private loadPages(name: string, text: string): void {
    const data = bitmapFontTextParser.parse(text);
    // Glyphs count from the top of the line, which the renderer has in this way only.
    const flat = { ...data, fontSize: data.lineHeight, baseLineOffset: 0 };
    const textures: Texture[] = [];
    let missing = data.pages.length;
    for (const { id, file } of data.pages) {
      loader.load<Texture>(`bitmapFont/${file}`, { type: 'image' }, (texture) => {
        if (!texture) {
          this.finish(name, null);
          return;
        }
        textures[id] = texture;
        missing--;
        if (missing === 0) {
          this.finish(name, new GlyphFont(name, new BitmapFont({ data: flat, textures })));
        }
      });
    }
  }

  private finish(name: string, font: GlyphFont | null): void {
    if (font) this.fonts.set(name, font);
    const waiting = this.waiting.get(name) ?? [];
    this.waiting.delete(name);
    for (const done of waiting) guarded(done);
  }
}

export const bitmapFonts = new BitmapFonts();
