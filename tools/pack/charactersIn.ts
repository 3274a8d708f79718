import { readFileSync } from 'node:fs';
import { filesUnder } from './filesUnder';

const printable = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** Every character that the text files under the paths hold, each once, with those of keyboards. */
export function charactersIn(paths: string[]): string {
  const found = new Set(printable);
  for (const file of paths.flatMap(filesUnder)) {
    for (const character of readFileSync(file, 'utf8')) found.add(character);
  }
  found.delete('\n');
  return [...found].sort().join('');
}
