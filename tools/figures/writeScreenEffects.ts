import type { Output } from '../pack/Output';
import { effectFile } from './effects/effectFile';
import { screenEffects } from './effects/screens';
import { summonEffects } from './effects/summon';
import { writeSkeleton } from './skeleton/writeSkeleton';

export async function writeScreenEffects(output: Output): Promise<void> {
  for (const [id, effect] of Object.entries({ ...screenEffects, ...summonEffects })) {
    writeSkeleton(output, 'effect', id, await effectFile(id, effect));
  }
}
