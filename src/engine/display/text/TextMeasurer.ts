import type { TextLook } from './TextLook';

/** Knows how wide texts are drawn. */
export interface TextMeasurer {
  /** Width of one line, without outline and letter spacing. */
  width(text: string, look: TextLook): number;
}

/** Without a page: full-width characters are as wide as the font size, all others half of it. */
export class FixedMeasurer implements TextMeasurer {
  width(text: string, look: TextLook): number {
    let units = 0;
    for (const char of text) units += char.codePointAt(0)! >= 0x2e80 ? 2 : 1;
    return (units * look.fontSize) / 2;
  }
}
