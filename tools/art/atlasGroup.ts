import { packAtlas } from '../pack/atlas';
import type { Group } from '../pack/Group';
import type { Picture } from './Picture';
import { render } from './render';

/** A UI atlas: its members are reached as "ui/<name>/<file>". */
export function atlasGroup(name: string, inputs: string[], pictures: () => Picture[]): Group {
  return {
    name: `atlas ${name}`,
    inputs: ['tools/pack', ...inputs],
    build: async (output) => {
      const drawn = await Promise.all(
        pictures().map(async (picture) => ({ name: picture.name, ...(await render(picture.svg)) })),
      );
      const { data, png } = await packAtlas(`${name}.png`, `ui/${name}/`, drawn);
      output.write(`res/atlas/ui/${name}.json`, JSON.stringify(data));
      output.write(`res/atlas/ui/${name}.png`, png);
    },
  };
}
