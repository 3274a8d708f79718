import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { filesUnder } from './pack/filesUnder';
import type { Group } from './pack/Group';

const folder = 'resources/protobuf';
const headLine = /^(?:syntax|package|import)\b.*\n+/gm;

/**
 * The schema files that the client loads, by name. The messages of a feature stand in a folder of
 * their own, in a file named like the one that they are added to.
 */
export function readSchemaFiles(root = ''): Map<string, string> {
  const loaded = join(root, folder);
  const parts = new Map<string, string[]>();
  const files = filesUnder(loaded);
  for (const file of files.filter((one) => dirname(one) === loaded)) parts.set(basename(file), []);
  for (const file of files) {
    const texts = parts.get(basename(file));
    if (!texts) throw new Error(`The client does not load ${file}: name it like one in ${folder}`);
    texts.push(readFileSync(file, 'utf8'));
  }
  return new Map([...parts].map(([name, texts]) => [name, joinTexts(texts)]));
}

/** The schema files as a part of the resource set. */
export const schemas: Group = {
  name: 'message schemas',
  inputs: [folder, 'tools/schemas.ts'],
  build: (output) => {
    for (const [name, text] of readSchemaFiles()) output.write(`protobuf/${name}`, text);
  },
};

/** One text with everything that its parts import. */
function joinTexts(texts: string[]): string {
  const heads = texts.flatMap((text) => text.match(headLine) ?? []).map((line) => line.trim());
  return [...new Set(heads), ...texts.map((text) => text.replace(headLine, ''))].join('\n');
}
