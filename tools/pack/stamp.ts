import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { filesUnder } from './filesUnder';

const root = fileURLToPath(new URL('../..', import.meta.url));

/**
 * A short text that changes with the content or the name of any file under the paths, and with
 * `more`. It is the same in every checkout of the project.
 */
export function stampOf(paths: string[], more = ''): string {
  const hash = createHash('sha1').update(more);
  for (const file of paths.flatMap(filesUnder)) {
    if (!file.endsWith('.test.ts'))
      hash.update(`${relative(root, file)}\n`).update(readFileSync(file));
  }
  return hash.digest('hex');
}
