import { createHash, type Hash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** A short text that changes with the content or the name of any file under the paths. */
export function stampOf(root: string, paths: string[]): string {
  const hash = createHash('sha1');
  for (const path of paths) addPath(hash, root, path);
  return hash.digest('hex');
}

function addPath(hash: Hash, root: string, path: string): void {
  const full = join(root, path);
  if (!existsSync(full)) return;
  if (statSync(full).isDirectory()) {
    for (const name of readdirSync(full).sort()) addPath(hash, root, join(path, name));
  } else if (!path.endsWith('.test.ts')) {
    hash.update(`${path}\n`).update(readFileSync(full));
  }
}
