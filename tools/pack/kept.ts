import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';

/** Pictures that took their time. The folder can be emptied at any time. */
const folder = '.cache/pictures';

/** Where a picture is kept that is made from these things. */
export function keptPath(...things: (string | Uint8Array)[]): string {
  const hash = createHash('sha1');
  for (const thing of things) hash.update(thing);
  return `${folder}/${hash.digest('hex')}`;
}

/** Under the path there is never half a file. */
export function keep(path: string, data: Buffer): void {
  mkdirSync(folder, { recursive: true });
  const part = `${folder}/${randomUUID()}`;
  writeFileSync(part, data);
  renameSync(part, path);
}
