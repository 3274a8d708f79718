/*
 * Packs the frames of each effect into one atlas and writes its data and image side by side in the
 * effect's own folder; the drawing and packing modules are imported inside build, so they are
 * needed only when it runs.
 */
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';

/** Frame effects by their number; each has the one motion "start". */
export const effects: Group = {
  name: 'effects',
  inputs: ['tools/art/effects.ts', 'tools/pack', ...sourcesOf('tools/art/effectFrames.ts')],
  build: async (output) => {
    const { packAtlas } = await import('../pack/atlas');
    const { effectFrames } = await import('./effectFrames');
    const { drawAll } = await import('./render');
    for (const [id, frames] of Object.entries(effectFrames())) {
      const folder = `effect/${id}/start`;
      const { data, image } = await packAtlas('A0', `${folder}/`, await drawAll(frames));
      output.write(`${folder}/A0.json`, JSON.stringify(data));
      output.write(`${folder}/${image.name}`, image.data);
    }
  },
};
