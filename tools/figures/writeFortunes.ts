import type { Output } from '../pack/Output';
import { effectFile } from './effects/effectFile';
import { fortuneEffects } from './effects/fortunes';
import { starWheel } from './effects/starWheel';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** The best fortunes, and the wheel before which they are divined. */
export async function writeFortunes(output: Output): Promise<void> {
  writeSkeleton(output, 'effect', '60000', await effectFile('60000', starWheel));
  for (const [id, effect] of fortuneEffects()) {
    writeSkeleton(output, 'effect', id, await effectFile(id, effect, { start: effect }));
  }
}
