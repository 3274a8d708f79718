import { CanvasPool, CanvasTextMetrics } from 'pixi.js';
import { timer } from '../../core/timers';
import { canDraw } from '../canDraw';
import type { Sprite } from '../Sprite';
import { digitFonts } from './DigitFonts';
import { redrawTexts } from './textStyles';
import { textWidths } from './textWidths';

/** Measures and draws all texts anew: a font has come, or pixels have another size. */
export function fontsChanged(stage: Sprite): void {
  CanvasTextMetrics.clearMetrics();
  if (canDraw) forgetFonts();
  textWidths.forget();
  digitFonts.renew();
  redrawTexts();
  stage.refreshTexts();
  timer.frameOnce(2, digitFonts, digitFonts.freeOld);
}

/**
 * In Safari a canvas keeps the font that it has found for a name, also where that was a substitute, until it
 * is given another name.
 */
function forgetFonts(): void {
  CanvasPool.clear();
  CanvasTextMetrics.measureFont('1px serif');
}
