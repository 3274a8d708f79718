import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const printable = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** Every character that the text files in the folders hold, each once, with those of keyboards. */
export function charactersIn(folders: string[]): string {
  const found = new Set(printable);
  for (const folder of folders) {
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      if (!entry.isFile()) continue;
      for (const character of readFileSync(join(entry.parentPath, entry.name), 'utf8')) {
        found.add(character);
      }
    }
  }
  found.delete('\n');
  return [...found].sort().join('');
}
