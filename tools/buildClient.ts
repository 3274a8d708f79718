import { readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { build, type InlineConfig } from 'vite';
import { charactersNeeded } from './art/fontGroup';

/** Writes the client into a folder, as web servers serve it to players. */
export async function buildClient(folder: string, config: InlineConfig = {}): Promise<void> {
  await build({ ...config, build: { outDir: folder, emptyOutDir: true } });
  const font = `${folder}/font/SIMKAI.ttf`;
  // A quarter smaller than the font that is made after every change; it takes its time.
  const characters = charactersNeeded().join('');
  writeFileSync(font, await subsetFont(readFileSync(font), characters, { targetFormat: 'woff2' }));
}
