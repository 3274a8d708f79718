import { basename } from 'node:path';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { filesUnder } from '#tools/pack/filesUnder';
import { readRows } from '#tools/tables/readRows';
import { fillTable } from './fillTable';

/**
 * Gives the client every table of the game, each when it is first asked for. What a test fills
 * itself stays as it is.
 */
export function useGameTables(): void {
  const names = new Set(filesUnder('resources').map((file) => basename(file, '.tsv')));
  for (const store of [TplBase.templates, TplBase.sessions, TplBase.rawData]) {
    const get = (_: object, name: string) => {
      if (!names.has(name)) return undefined;
      fillTable(name, ...readRows(name));
      return store[name];
    };
    Object.setPrototypeOf(store, new Proxy(Object.create(null), { get }));
  }
}
