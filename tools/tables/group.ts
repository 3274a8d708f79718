import { readFileSync } from 'node:fs';
import type { Group } from '../pack/Group';
import { readAllTables } from './readAllTables';
import { writeBannedWords } from './writeBannedWords';
import { writeTemplates } from './writeTemplates';
import { writeVersions } from './writeVersions';

/** Read before the other tables, for the screen on which a role gets its name. */
const nameTable = 'mydb_playername_tbl_utf8';

/** The configuration tables, the banned words and the versions of resources. */
export const tables: Group = {
  name: 'tables',
  inputs: [
    'resources/tables',
    // What rows are computed from.
    'resources/adventure',
    'resources/arena',
    'resources/clan',
    'resources/crossServer',
    'resources/relic',
    'resources/bannedWords.txt',
    'tools/tables',
  ],
  build(output) {
    const all = readAllTables();
    const names = all.filter(({ name }) => name === nameTable);
    const others = all.filter(({ name }) => name !== nameTable);
    output.write('template/templates', writeTemplates(others));
    output.write('template/nameTable', writeTemplates(names));
    const words = readFileSync('resources/bannedWords.txt', 'utf8');
    output.write('template/bannedWords', writeBannedWords(words));
    // The build for players enters them.
    output.write('resCfg/resCfg', writeVersions([]));
  },
};
