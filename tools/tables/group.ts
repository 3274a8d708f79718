import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Group } from '../pack/Group';
import { readTable } from './readTable';
import { writeBannedWords } from './writeBannedWords';
import { writeTemplates } from './writeTemplates';
import { writeVersions } from './writeVersions';

const folder = 'resources/tables';
/** Read before the other tables, for the screen on which a role gets its name. */
const nameTable = 'mydb_playername_tbl_utf8.tsv';

/** The configuration tables, the banned words and the versions of resources. */
export const tables: Group = {
  name: 'tables',
  inputs: [folder, 'resources/bannedWords.txt', 'resources/versions.tsv', 'tools/tables'],
  async build(output) {
    const files = readdirSync(folder).filter((file) => file !== nameTable);
    const all = files.map((file) => readTable(join(folder, file)));
    const names = readTable(join(folder, nameTable));
    // The decoders need the whole client, which is loaded only when there is something to check.
    const { checkTables } = await import('./checkTables');
    checkTables([...all, names]);
    output.write('template/templates', writeTemplates(all));
    output.write('template/nameTable', writeTemplates([names]));
    const words = readFileSync('resources/bannedWords.txt', 'utf8');
    output.write('template/bannedWords', writeBannedWords(words));
    output.write('resCfg/resCfg', writeVersions(readTable('resources/versions.tsv')));
  },
};
