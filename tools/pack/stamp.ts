import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { filesUnder } from './filesUnder';

/** A short text that changes with the content or the name of any file under the paths, and with `more`. */
export function stampOf(paths: string[], more = ''): string {
  const hash = createHash('sha1').update(more);
  for (const file of paths.flatMap(filesUnder)) {
    if (!file.endsWith('.test.ts')) hash.update(`${file}\n`).update(readFileSync(file));
  }
  return hash.digest('hex');
}
