import { BitmapFont, bitmapFontTextParser, Cache, TextStyle, type Texture } from 'pixi.js';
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
  /** None for fonts that cannot be had. */
  private readonly fonts = new Map<string, GlyphFont | null>();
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
    const textures: (Texture | null)[] = [];
    for (const { id, file } of data.pages) {
      loader.load<Texture>(`bitmapFont/${file}`, { type: 'image' }, (texture) => {
        textures[id] = texture;
        if (Object.keys(textures).length < data.pages.length) return;
        // Glyphs count from the top of the line, which the renderer has in this way only.
        const flat = { ...data, fontSize: data.lineHeight, baseLineOffset: 0 };
        const complete = textures.every((page) => page !== null);
        this.finish(
          name,
          complete
            ? new GlyphFont(name, new BitmapFont({ data: flat, textures: textures as Texture[] }))
            : null,
        );
      });
    }
  }

  private finish(name: string, font: GlyphFont | null): void {
    this.fonts.set(name, font);
    const waiting = this.waiting.get(name) ?? [];
    this.waiting.delete(name);
    for (const done of waiting) done();
  }
}

export const bitmapFonts = new BitmapFonts();
