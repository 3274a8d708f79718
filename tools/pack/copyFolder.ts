import { readFileSync } from 'node:fs';
import { filesUnder } from './filesUnder';
import type { Group } from './Group';

/** A group whose files are taken as they are: `from` a source folder `to` a resource folder. */
export function copyFolder(name: string, from: string, to: string): Group {
  return {
    name,
    inputs: [from],
    build: (output) => {
      for (const file of filesUnder(from)) {
        output.write(to + file.slice(from.length), readFileSync(file));
      }
    },
  };
}
