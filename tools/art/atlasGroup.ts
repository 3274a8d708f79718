import sharp from 'sharp';
import { type NamedPixels, type Pixels, packAtlas } from '../pack/atlas';
import type { Group } from '../pack/Group';
import type { Output } from '../pack/Output';
import type { Picture } from './Picture';
import { render } from './render';

/**
 * The pictures of one UI folder as an atlas. Each also lies in the folder on its own, for scenes
 * that use a single one without loading the whole atlas.
 */
export function atlasGroup(name: string, inputs: string[], pictures: () => Picture[]): Group {
  return {
    name: `atlas ${name}`,
    inputs: ['tools/pack', ...inputs],
    build: async (output) => {
      const drawn = await draw(pictures());
      const { data, png } = await packAtlas(`${name}.png`, `ui/${name}/`, drawn);
      output.write(`res/atlas/ui/${name}.json`, JSON.stringify(data));
      output.write(`res/atlas/ui/${name}.png`, png);
      await writeEach(output, `ui/${name}`, drawn);
    },
  };
}

/** Pictures that lie in a folder on their own: icons and backgrounds. */
export function pictureGroup(folder: string, inputs: string[], pictures: () => Picture[]): Group {
  return {
    name: `pictures ${folder}`,
    inputs,
    build: async (output) => writeEach(output, folder, await draw(pictures())),
  };
}

function draw(pictures: Picture[]): Promise<NamedPixels[]> {
  return Promise.all(pictures.map(async ({ name, svg }) => ({ name, ...(await render(svg)) })));
}

async function writeEach(output: Output, folder: string, pictures: NamedPixels[]): Promise<void> {
  const files = await Promise.all(pictures.map(encode));
  pictures.forEach(({ name }, index) => {
    output.write(`${folder}/${name}`, files[index]!);
  });
}

function encode({ name, width, height, data }: Pixels & { name: string }): Promise<Buffer> {
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  if (name.endsWith('.jpg')) return image.flatten().jpeg({ quality: 88 }).toBuffer();
  return image.png({ compressionLevel: 7 }).toBuffer();
}
