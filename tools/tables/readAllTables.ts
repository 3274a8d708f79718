import { basename } from 'node:path';
import { filesUnder } from '../pack/filesUnder';
import { readTable, type Table } from './readTable';

/** Every configuration table of the game. */
export function readAllTables(): Table[] {
  const names = filesUnder('resources/tables').map((file) => basename(file, '.tsv'));
  return [...new Set(names)].map(readTable);
}
