import { CanvasTextMetrics } from 'pixi.js';
import type { TextLook } from './TextLook';
import type { TextMeasurer } from './TextMeasurer';
import { textStyle } from './textStyles';

/** In a page: asks where the drawing asks, which remembers the answer for it. */
export class CanvasMeasurer implements TextMeasurer {
  width(text: string, look: TextLook): number {
    if (text === '') return 0;
    const plain = look.letterSpacing === 0 ? look : { ...look, letterSpacing: 0 };
    return CanvasTextMetrics.measureText(text, textStyle(plain, '#ffffff')).maxLineWidth;
  }
}
