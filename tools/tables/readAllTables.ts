import { basename } from 'node:path';
import { filesUnder } from '../pack/filesUnder';
import { waysTo } from './computed/ways';
import { readTable, type Table, withColumn } from './readTable';
import { recordsOf } from './recordsOf';

/**
 * Every configuration table of the game. Where items are to be had follows from nearly all of them, so it
 * stands in none that is read alone.
 */
export function readAllTables(): Table[] {
  const names = filesUnder('resources/tables').map((file) => basename(file, '.tsv'));
  const tables = new Map([...new Set(names)].map((name) => [name, readTable(name)]));
  const items = tables.get('mydb_item_base_tbl_utf8')!;
  const ways = waysTo((name) => recordsOf(tables.get(name)!));
  tables.set(items.name, withColumn(items, '获取途径', ways));
  return [...tables.values()];
}
