import { readFileSync } from 'node:fs';
import { dirname, extname, join } from 'node:path';
import { tableFiles } from '../tables/tableFiles';

/** What a file imports from the project; types are gone when it runs. */
const imports = /(?<!(?:im|ex)port type [^;]*)from '((?:\.|#\w+\/)[^']*)'/g;

/**
 * A recipe's file, all files of the project that it imports, directly or not, and the tables that
 * they read: whatever can change its pictures.
 */
export function sourcesOf(file: string, found = new Set<string>()): string[] {
  if (found.has(file)) return [];
  found.add(file);
  const text = readFileSync(file, 'utf8');
  for (const [, path = ''] of text.matchAll(imports)) {
    const target = path.startsWith('#') ? path.slice(1) : join(dirname(file), path);
    sourcesOf(extname(target) ? target : `${target}.ts`, found);
  }
  for (const [, table = ''] of text.matchAll(/readRows(?:<\w+>)?\('(\w+)'\)/g)) {
    for (const part of tableFiles(table)) found.add(part);
  }
  return [...found].sort();
}
