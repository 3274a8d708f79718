import {
  BitmapFontManager,
  CanvasTextMetrics,
  fontStringFromTextStyle,
  type StrokeStyle,
  TextStyle,
} from 'pixi.js';
import { canDraw } from '../canDraw';
import { lineHeightOf, type TextLook } from './TextLook';
import { textStyle } from './textStyles';

/** Count-downs, damage, prices, percentages. */
const digits = /^[\d:+\-,./%]+$/;
const characters = '0123456789:+-,./%';

/** Each font takes over a megabyte. */
const mostFonts = 10;

/** A look must have shown this many numbers before it gets a font. */
const worthwhile = 12;

export interface DigitFont {
  style: TextStyle;
  /** Where the renderer's text must stand to lie like any other. */
  left: number;
  top: number;
}

/**
 * Fonts of ready-drawn digits for the looks in which numbers show most. A number that changes then
 * costs a third of what other texts cost.
 */
class DigitFonts {
  /** Pixels of the screen for one of the stage. */
  resolution = 1;

  private readonly fonts = new Map<string, DigitFont>();
  private readonly uses = new Map<string, number>();
  private readonly old: DigitFont[] = [];
  private made = 0;

  /** None when the text is no number or its look is too rare. */
  find(text: string, look: TextLook): DigitFont | null {
    if (!canDraw || look.letterSpacing !== 0 || !digits.test(text)) return null;
    const key = `${look.font}|${look.fontSize}|${look.bold}|${look.stroke}`;
    const known = this.fonts.get(key);
    if (known) return known;
    const uses = (this.uses.get(key) ?? 0) + 1;
    this.uses.set(key, uses);
    if (uses < worthwhile || this.fonts.size >= mostFonts) return null;
    const font = this.install(look);
    this.fonts.set(key, font);
    return font;
  }

  /** Forgets the fonts, because they would be drawn otherwise now. */
  renew(): void {
    this.old.push(...this.fonts.values());
    this.fonts.clear();
  }

  /** Frees forgotten fonts; no text in the displayed tree may use them any more. */
  freeOld(): void {
    for (const { style } of this.old.splice(0)) {
      BitmapFontManager.uninstall(style.fontFamily as string);
    }
  }

  private install(look: TextLook): DigitFont {
    const name = `digits${++this.made}`;
    const style = textStyle({ ...look, align: 'left', leading: 0 }, '#ffffff').clone();
    style.lineHeight = 0;
    style.padding = 0;
    BitmapFontManager.install({
      name,
      style,
      chars: characters,
      resolution: this.resolution,
      padding: 1,
      skipKerning: true,
    });
    return {
      style: new TextStyle({ fontFamily: name, fontSize: look.fontSize, fill: 0xffffff }),
      ...shiftOf(style, lineHeightOf(look.fontSize)),
    };
  }
}

/** The renderer measures these fonts at this size, outlines included, and scales the result. */
const measuredSize = 100;

/** From where the font draws its glyphs to where a plain text of the same style has them. */
function shiftOf(style: TextStyle, lineHeight: number): { left: number; top: number } {
  const large = style.clone();
  large.fontSize = measuredSize;
  const plain = CanvasTextMetrics.measureFont(fontStringFromTextStyle(style));
  const measured = CanvasTextMetrics.measureFont(fontStringFromTextStyle(large));
  const scale = style.fontSize / measuredSize;
  const left = (((style.stroke as StrokeStyle | null)?.width ?? 0) / 2) * (1 - scale);
  const baseline = plain.ascent + (lineHeight - plain.fontSize) / 2;
  return { left, top: left + baseline - measured.ascent * scale };
}

export const digitFonts = new DigitFonts();
