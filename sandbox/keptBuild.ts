import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { filesUnder } from '#tools/pack/filesUnder';
import type { Files } from './BuiltPages';

const cache = fileURLToPath(new URL('../.cache/client', import.meta.url));

/** Builds that are kept: those of `npm start`, of tests, and of what was tried out before. */
const most = 4;

/** What was built under this stamp before, by any process of the project; else builds it now. */
export async function keptBuild(
  stamp: string,
  build: () => Promise<Files>,
  place = cache,
): Promise<Files> {
  const folder = join(place, stamp);
  if (existsSync(folder)) return read(folder);
  const files = await build();
  write(folder, files);
  forgetOld(place);
  return files;
}

function read(folder: string): Files {
  const files = filesUnder(folder).map(
    (file) => [file.slice(folder.length + 1), readFileSync(file)] as const,
  );
  return new Map(files);
}

/** Others see the folder only when all is in it. */
function write(folder: string, files: Files): void {
  const draft = `${folder}-${process.pid}`;
  for (const [name, content] of files) {
    const file = join(draft, name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, content);
  }
  if (existsSync(folder)) rmSync(draft, { recursive: true });
  else renameSync(draft, folder);
}

function forgetOld(place: string): void {
  const folders = readdirSync(place).map((name) => join(place, name));
  const byAge = folders.sort((a, b) => statSync(b).mtimeMs - statSync(a).mtimeMs);
  for (const folder of byAge.slice(most)) rmSync(folder, { recursive: true, force: true });
}
