import sharp from 'sharp';
import { type NamedPixels, packAtlas } from '../pack/atlas';
import type { Group } from '../pack/Group';
import type { Output } from '../pack/Output';
import { sourcesOf } from '../pack/sourcesOf';
import type { Picture } from './Picture';

/** UI atlases; `sets/` has a file for each of these names, and for each folder below. */
const atlases = ['baseUI', 'denglu', 'zhujieperson', 'zhujiecaozuolan', 'bag', 'zhandou'];

/** Pictures that lie in a folder on their own. */
const folders = {
  page: '.',
  icon: 'icon',
  common: 'ui/common',
  zhujiemian: 'ui/zhujiemian',
  juqing: 'ui/juqing',
  pengren: 'ui/pengren',
};

/** All that is drawn. */
export const artGroups: Group[] = [
  ...atlases.map((name) =>
    drawnGroup(name, async (output, pictures) => {
      const { data, png } = await packAtlas(`${name}.png`, `ui/${name}/`, pictures);
      output.write(`res/atlas/ui/${name}.json`, JSON.stringify(data));
      output.write(`res/atlas/ui/${name}.png`, png);
      // Scenes may also use a single picture without loading its whole atlas.
      await writeEach(output, `ui/${name}`, pictures);
    }),
  ),
  ...Object.entries(folders).map(([name, folder]) =>
    drawnGroup(name, (output, pictures) => writeEach(output, folder, pictures)),
  ),
];

function drawnGroup(
  name: string,
  write: (output: Output, pictures: NamedPixels[]) => Promise<void>,
): Group {
  return {
    name: `pictures ${name}`,
    inputs: ['tools/art/groups.ts', 'tools/pack', ...sourcesOf(`tools/art/sets/${name}.ts`)],
    // The recipes are loaded only when something must be drawn.
    build: async (output) => {
      const set = (await import(`./sets/${name}.ts`)) as { pictures(): Picture[] };
      const { render } = await import('./render');
      const drawn = set.pictures().map(async ({ name, svg }) => ({ name, ...(await render(svg)) }));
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
