import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/**
 * A recipe's file, all files of the project that it imports, directly or not, and the lists under
 * resources/ that they name: whatever can change its pictures.
 */
export function sourcesOf(file: string, found = new Set<string>()): string[] {
  if (found.has(file)) return [];
  found.add(file);
  const text = readFileSync(file, 'utf8');
  for (const [, path = ''] of text.matchAll(/from '((?:\.|#src)[^']*)'/g)) {
    const target = path.startsWith('#') ? path.slice(1) : join(dirname(file), path);
    sourcesOf(`${target}.ts`, found);
  }
  for (const [, list = ''] of text.matchAll(/'(resources\/[^']+\.tsv)'/g)) found.add(list);
  return [...found].sort();
}
