import { filesUnder } from '../pack/filesUnder';
import type { Group } from '../pack/Group';
import type { Output } from '../pack/Output';
import { sourcesOf } from '../pack/sourcesOf';

type Writers = typeof import('./writePictures');

/**
 * All that is drawn. Each file in `atlases/` is a UI atlas, each one in `folders/` a folder of single
 * pictures under the same path.
 */
export const artGroups: Group[] = [
  ...recipesIn('atlases').map((name) =>
    drawnGroup(`atlases/${name}`, (output, { writeAtlas }) => writeAtlas(output, name)),
  ),
  ...recipesIn('folders').map((name) =>
    drawnGroup(`folders/${name}`, (output, { writeFolder }) => writeFolder(output, name)),
  ),
];

/** The names of the recipe files in a folder, without their ending. */
function recipesIn(folder: string): string[] {
  const place = `tools/art/${folder}`;
  return filesUnder(place).map((file) => file.slice(place.length + 1, -'.ts'.length));
}

function drawnGroup(
  name: string,
  write: (output: Output, writers: Writers) => Promise<void>,
): Group {
  return {
    name,
    inputs: ['tools/pack', ...sourcesOf(`tools/art/${name}.ts`)],
    // Recipes and drawing are loaded only when something must be drawn.
    build: async (output) => write(output, await import('./writePictures')),
  };
}
