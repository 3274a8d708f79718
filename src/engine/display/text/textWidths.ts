import { CanvasMeasurer } from './CanvasMeasurer';
import type { TextLook } from './TextLook';
import { FixedMeasurer, type TextMeasurer } from './TextMeasurer';

/** Widths of texts, with those of single characters remembered. */
class TextWidths {
  measurer: TextMeasurer =
    typeof document === 'undefined' ? new FixedMeasurer() : new CanvasMeasurer();

  /** Grows when fonts have changed and nothing measured before holds any more. */
  version = 0;

  private readonly chars = new Map<string, Map<string, number>>();

  line(text: string, look: TextLook): number {
    const width = this.measurer.width(text, look);
    return look.letterSpacing === 0 ? width : width + spaces(text) * look.letterSpacing;
  }

  /**
   * Width of a part of a line with the gap behind each character, so that the widths of parts add up.
   * Quicker for texts that change often; right for characters that keep their distance.
   */
  sum(text: string, look: TextLook): number {
    const known = this.charsOf(look);
    let width = 0;
    for (const char of text) {
      let own = known.get(char);
      if (own === undefined) {
        own = this.measurer.width(char, look);
        known.set(char, own);
      }
      width += own + look.letterSpacing;
    }
    return width;
  }

  forget(): void {
    this.version++;
    this.chars.clear();
  }

  private charsOf(look: TextLook): Map<string, number> {
    const key = `${look.font}|${look.fontSize}|${look.bold}`;
    let known = this.chars.get(key);
    if (!known) {
      known = new Map();
      this.chars.set(key, known);
    }
    return known;
  }
}

/** Gaps between the characters of a line. */
function spaces(text: string): number {
  return Math.max([...text].length - 1, 0);
}

export const textWidths = new TextWidths();
