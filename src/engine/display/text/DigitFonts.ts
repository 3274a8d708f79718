import { BitmapFontManager, CanvasTextMetrics, TextStyle } from 'pixi.js';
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
  /** From the top of the line to that of the renderer's text. */
  top: number;
}

/**
 * Fonts of ready-drawn digits for the looks in which numbers show most. A number that changes then
 * costs a third of what other texts cost.
 */
class DigitFonts {
  /** Pixels of the screen for one of the stage. */
  resolution = 1;

  private fonts = new Map<string, DigitFont>();
  private readonly uses = new Map<string, number>();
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

  /**
   * Forgets the fonts, because they would be drawn otherwise now. The returned step frees them; it
   * may run when no text in the displayed tree uses them any more.
   */
  renew(): () => void {
    const old = [...this.fonts.values()];
    this.fonts = new Map();
    return () => {
      for (const { style } of old) BitmapFontManager.uninstall(style.fontFamily as string);
    };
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
    const { fontSize } = CanvasTextMetrics.measureFont(style._fontString);
    return {
      style: new TextStyle({ fontFamily: name, fontSize: look.fontSize, fill: 0xffffff }),
      top: (lineHeightOf(look.fontSize) - fontSize) / 2,
    };
  }
}

export const digitFonts = new DigitFonts();
