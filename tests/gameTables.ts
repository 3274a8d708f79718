import { basename } from 'node:path';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { filesUnder } from '#tools/pack/filesUnder';
import { readRows } from '#tools/tables/readRows';
import { fillTable } from './fillTable';

/** Columns in which an empty cell is not 0, as their decoders say. */
const valued = /阵营|职业|天梯场次限定|开服天数/;

/**
 * Gives the client every table of the game, each when it is first asked for, and with empty cells in
 * the place of zeros, as other games may write them. What a test fills itself stays as it is.
 */
export function useGameTables(): void {
  const names = new Set(filesUnder('resources').map((file) => basename(file, '.tsv')));
  for (const store of [TplBase.templates, TplBase.sessions, TplBase.rawData]) {
    const get = (_: object, name: string) => {
      if (!names.has(name)) return undefined;
      fillTable(name, ...readRows(name).map(withoutZeros));
      return store[name];
    };
    Object.setPrototypeOf(store, new Proxy(Object.create(null), { get }));
  }
}

/** The same row with empty cells in the place of zeros. */
function withoutZeros(row: Record<string, string>): Record<string, string> {
  const cells = Object.entries(row).map(([column, cell], index) => {
    return [column, index > 0 && cell === '0' && !valued.test(column) ? '' : cell];
  });
  return Object.fromEntries(cells);
}
