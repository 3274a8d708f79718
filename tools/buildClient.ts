import { readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { build, type InlineConfig } from 'vite';
import { fontFiles } from './art/fontGroup';
import { enterVersions } from './enterVersions';

/** Writes the client into a folder, as web servers serve it to players. */
export async function buildClient(folder: string, config: InlineConfig = {}): Promise<void> {
  await build({ ...config, build: { outDir: folder, emptyOutDir: true } });
  const fonts = Object.entries(fontFiles());
  await Promise.all(fonts.map(([path, text]) => packFont(`${folder}/${path}`, text.join(''))));
  enterVersions(folder);
}

/** A quarter smaller than the font that is made after every change; it takes its time. */
async function packFont(file: string, characters: string): Promise<void> {
  writeFileSync(file, await subsetFont(readFileSync(file), characters, { targetFormat: 'woff2' }));
}
