import { basename, dirname } from 'node:path';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { joinTable } from '../tables/readTable';
import { recordsOf } from '../tables/recordsOf';
import { tableFiles } from '../tables/tableFiles';

/**
 * Icons that come in one file: each `icons.tsv` makes a sheet. So players load those of a feature
 * together, and people who add some do not meet.
 */
export const iconSheets: Group = {
  name: 'icon sheets',
  inputs: ['tools/pack', 'tools/art/iconSheets.ts', ...sourcesOf('tools/art/itemIcons.ts')],
  build: async (output) => {
    const { itemIcons } = await import('./itemIcons');
    const { drawAll } = await import('./render');
    const { packAtlas } = await import('../pack/atlas');
    const icons = new Map(itemIcons().map((icon) => [icon.name, icon]));
    const sheets: Record<string, string[]> = {};
    for (const file of tableFiles('icons')) {
      const sheet = basename(dirname(file));
      const names = recordsOf(joinTable('icons', [file])).map(({ name }) => `${name}.png`);
      const drawn = await drawAll(names.map((name) => icons.get(name)!));
      const { data, image } = await packAtlas(sheet, 'icon/', drawn);
      output.write(`icon/sheets/${sheet}.json`, JSON.stringify(data));
      output.write(`icon/sheets/${image.name}`, image.data);
      sheets[sheet] = names;
    }
    output.write('icon/sheets.json', JSON.stringify(sheets));
  },
};
