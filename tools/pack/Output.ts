import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Takes the files of one group and remembers their names. */
export class Output {
  readonly files: string[] = [];

  constructor(private readonly folder: string) {}

  /** Writes a file under its path in the resource base, such as "icon/701001.png". */
  write(path: string, data: string | Uint8Array): void {
    const target = join(this.folder, path);
    mkdirSync(dirname(target), { recursive: true });
    writeFileSync(target, data);
    this.files.push(path);
  }
}
