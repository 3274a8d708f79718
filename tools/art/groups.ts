import sharp from 'sharp';
import { type NamedPixels, packAtlas } from '../pack/atlas';
import { filesUnder } from '../pack/filesUnder';
import type { Group } from '../pack/Group';
import type { Output } from '../pack/Output';
import { sourcesOf } from '../pack/sourcesOf';
import type { Picture } from './Picture';

type Write = (output: Output, pictures: NamedPixels[]) => Promise<void>;

/**
 * All that is drawn. Each file in `atlases/` is a UI atlas, each one in `folders/` a folder of single
 * pictures under the same path; `index.ts` stands for the folder that it lies in.
 */
export const artGroups: Group[] = [
  ...recipesIn('atlases').map((name) =>
    drawnGroup(`atlases/${name}`, async (output, pictures) => {
      const { data, png } = await packAtlas(`${name}.png`, `ui/${name}/`, pictures);
      output.write(`res/atlas/ui/${name}.json`, JSON.stringify(data));
      output.write(`res/atlas/ui/${name}.png`, png);
      // Scenes may also use a single picture without loading its whole atlas.
      await writeEach(output, `ui/${name}`, pictures);
    }),
  ),
  ...recipesIn('folders').map((name) =>
    drawnGroup(`folders/${name}`, (output, pictures) =>
      writeEach(output, name.replace(/(^|\/)index$/, '') || '.', pictures),
    ),
  ),
];

/** The names of the recipe files in a folder, without their ending. */
function recipesIn(folder: string): string[] {
  const place = `tools/art/${folder}`;
  return filesUnder(place).map((file) => file.slice(place.length + 1, -'.ts'.length));
}

function drawnGroup(name: string, write: Write): Group {
  return {
    name,
    inputs: ['tools/pack/atlas.ts', ...sourcesOf(`tools/art/${name}.ts`)],
    // The recipes are loaded only when something must be drawn.
    build: async (output) => {
      const recipe = (await import(`./${name}.ts`)) as { pictures(): Picture[] };
      const { render } = await import('./render');
      const drawn = recipe.pictures().map(async ({ name, svg }) => ({
        name,
        ...(await render(svg)),
      }));
      await write(output, await Promise.all(drawn));
    },
  };
}

async function writeEach(output: Output, folder: string, pictures: NamedPixels[]): Promise<void> {
  const files = await Promise.all(pictures.map(encode));
  pictures.forEach(({ name }, index) => {
    output.write(`${folder}/${name}`, files[index]!);
  });
}

function encode({ name, width, height, data }: NamedPixels): Promise<Buffer> {
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  if (name.endsWith('.jpg')) return image.flatten().jpeg({ quality: 88 }).toBuffer();
  return image.png({ compressionLevel: 7 }).toBuffer();
}
