import { basename } from 'node:path';
import { filesUnder } from '../pack/filesUnder';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import type { Tune } from './Tune';

/** All music and effects, played by small synthetic instruments. Each file in `tunes/` has a few. */
export const sounds: Group[] = filesUnder('tools/sound/tunes').map((file) => {
  const name = basename(file, '.ts');
  return {
    name: `sounds/${name}`,
    inputs: ['tools/sound/encode.ts', ...sourcesOf(file)],
    build: async (output) => {
      const { tunes } = (await import(`./tunes/${name}.ts`)) as { tunes: Record<string, Tune> };
      const { encode } = await import('./encode');
      for (const [name, tune] of Object.entries(tunes)) {
        const files = Object.entries(encode(name, tune));
        for (const [file, data] of files) output.write(`sound/${file}`, data);
      }
    },
  };
});
