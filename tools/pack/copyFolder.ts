import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Group } from './Group';

/** A group whose files are taken as they are: `from` a source folder `to` a resource folder. */
export function copyFolder(name: string, from: string, to: string): Group {
  return {
    name,
    inputs: [from],
    build: (output) => {
      for (const entry of readdirSync(from, { recursive: true, withFileTypes: true })) {
        if (!entry.isFile()) continue;
        const file = join(entry.parentPath, entry.name);
        output.write(join(to, file.slice(from.length + 1)), readFileSync(file));
      }
    },
  };
}
