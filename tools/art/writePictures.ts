import { type NamedPixels, packAtlas } from '../pack/atlas';
import type { Output } from '../pack/Output';
import { pictureFile } from '../pack/pictureFile';
import type { Picture } from './Picture';
import { drawAll } from './render';

/** Writes the pictures of `atlases/<name>.ts` as a UI atlas. */
export async function writeAtlas(output: Output, name: string): Promise<void> {
  const pictures = await draw(`atlases/${name}`);
  const { data, image } = await packAtlas(name, `ui/${name}/`, pictures);
  output.write(`res/atlas/ui/${name}.json`, JSON.stringify(data));
  output.write(`res/atlas/ui/${image.name}`, image.data);
  // Scenes may also use a single picture without loading its whole atlas.
  await writeEach(output, `ui/${name}`, pictures);
}

/** Writes the pictures of `folders/<name>.ts` one by one; `index.ts` stands for its own folder. */
export async function writeFolder(output: Output, name: string): Promise<void> {
  const folder = name.replace(/(^|\/)index$/, '') || '.';
  await writeEach(output, folder, await draw(`folders/${name}`));
}

async function draw(recipe: string): Promise<NamedPixels[]> {
  const { pictures } = (await import(`./${recipe}.ts`)) as { pictures(): Picture[] };
  return drawAll(pictures());
}

async function writeEach(output: Output, folder: string, pictures: NamedPixels[]): Promise<void> {
  const files = await Promise.all(pictures.map((picture) => pictureFile(picture.name, picture)));
  for (const { name, data } of files) output.write(`${folder}/${name}`, data);
}
