import { basename } from 'node:path';
import { filesUnder } from '../pack/filesUnder';

const depth = (file: string) => file.split('/').length;

/** The files that a table is joined from: those of its name, whatever folder of resources/ has them. */
export function tableFiles(name: string): string[] {
  return filesUnder('resources')
    .filter((file) => basename(file) === `${name}.tsv`)
    .sort((a, b) => depth(a) - depth(b));
}
