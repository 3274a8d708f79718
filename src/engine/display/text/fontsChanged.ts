import { CanvasTextMetrics } from 'pixi.js';
import { timer } from '../../core/timers';
import type { Sprite } from '../Sprite';
import { digitFonts } from './DigitFonts';
import { redrawTexts } from './textStyles';
import { textWidths } from './textWidths';

/** Measures and draws all texts anew: a font has come, or pixels have another size. */
export function fontsChanged(stage: Sprite): void {
  CanvasTextMetrics.clearMetrics();
  textWidths.forget();
  digitFonts.renew();
  redrawTexts();
  stage.refreshTexts();
  timer.frameOnce(2, digitFonts, digitFonts.freeOld);
}
