import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** A path that is a file, or all files in it and its folders, in the order of their names. */
export function filesUnder(path: string): string[] {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesUnder(join(path, name)));
}
