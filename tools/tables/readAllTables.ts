import { basename } from 'node:path';
import { filesUnder } from '../pack/filesUnder';
import { readTable, type Table } from './readTable';
import { withWays } from './ways';

/** Every configuration table of the game. */
export function readAllTables(): Table[] {
  const names = filesUnder('resources/tables').map((file) => basename(file, '.tsv'));
  return withWays([...new Set(names)].map(readTable));
}
