// Writes the client into dist/, as a web server serves it.
import { readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { build } from 'vite';
import { charactersNeeded } from './art/fontGroup';

const font = 'dist/font/SIMKAI.ttf';

await build();
// A quarter smaller than the font that is made after every change; it takes its time.
const characters = charactersNeeded().join('');
writeFileSync(font, await subsetFont(readFileSync(font), characters, { targetFormat: 'woff2' }));
