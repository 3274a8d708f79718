import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { filesUnder } from './filesUnder';

/** What a build has made, by path. */
export type Files = ReadonlyMap<string, string | Uint8Array>;

/** Keeps the builds that were used last, for all processes that share the folder. */
export class Shelf {
  constructor(
    private readonly place: string,
    private readonly most: number,
  ) {}

  /** What was built from sources with the same stamp before; else builds it now. */
  async take(stamp: string, build: () => Promise<Files>): Promise<Files> {
    const folder = join(this.place, stamp);
    if (existsSync(folder)) {
      utimesSync(folder, new Date(), new Date());
      return read(folder);
    }
    const files = await build();
    const draft = `${folder}-${process.pid}`;
    writeFiles(draft, files);
    // Others see the folder only when all is in it.
    if (existsSync(folder)) rmSync(draft, { recursive: true });
    else renameSync(draft, folder);
    this.forgetOld();
    return files;
  }

  private forgetOld(): void {
    const folders = readdirSync(this.place).map((name) => join(this.place, name));
    if (folders.length <= this.most) return;
    const age = (folder: string) => statSync(folder, { throwIfNoEntry: false })?.mtimeMs ?? 0;
    const byAge = folders.sort((a, b) => age(b) - age(a));
    for (const folder of byAge.slice(this.most)) rmSync(folder, { recursive: true, force: true });
  }
}

export function writeFiles(folder: string, files: Files): void {
  mkdirSync(folder, { recursive: true });
  for (const [path, data] of files) {
    const target = join(folder, path);
    mkdirSync(dirname(target), { recursive: true });
    writeFileSync(target, data);
  }
}

function read(folder: string): Files {
  const entryOf = (file: string) => [file.slice(folder.length + 1), readFileSync(file)] as const;
  return new Map(filesUnder(folder).map(entryOf));
}
