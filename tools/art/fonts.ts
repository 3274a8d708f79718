import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { charactersIn } from '../pack/charactersIn';

const require = createRequire(import.meta.url);
const folder = '.cache/fonts';

/** Fonts of lettering that is drawn into pictures, by the family names that recipes use. */
export const brush = 'Ma Shan Zheng';
export const script = 'LXGW WenKai';

const sources = {
  brush: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff',
  script: '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff',
};

/** Whatever a recipe can write. */
const texts = [
  'tools/art',
  'tools/figures',
  'resources/art',
  'resources/cast.tsv',
  'resources/tables/mydb_status_tbl.tsv',
  'src/gamePlay/ui/funEntrance/entrances.ts',
  'src/gamePlay/ui/funEntrance/town.ts',
];

let files: Promise<string[]> | undefined;

/** The fonts in the form that the SVG renderer reads, with the characters of the recipes only. */
export function fontFiles(): Promise<string[]> {
  files ??= Promise.all(Object.entries(sources).map(([name, source]) => unpack(name, source)));
  return files;
}

async function unpack(name: string, source: string): Promise<string> {
  const characters = charactersIn(texts);
  const stamp = createHash('sha1').update(characters).digest('hex').slice(0, 12);
  const file = `${folder}/${name}-${stamp}.ttf`;
  if (!existsSync(file)) {
    const font = readFileSync(require.resolve(source));
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, await subsetFont(font, characters, { targetFormat: 'truetype' }));
  }
  return file;
}
