// Draws one atlas or folder side by side into a file, each picture over its name:
// node --import tsx tools/art/sheet.ts atlases/baseUI sheet.png
import sharp, { type OverlayOptions } from 'sharp';
import { arrange } from '../pack/arrange';
import { script } from './fonts';
import type { Picture } from './Picture';
import { drawAll, drawing, render } from './render';

const [name, file] = process.argv.slice(2);
if (!name || !file) throw new Error('Usage: sheet.ts <atlas or folder> <file>');

const gap = 10;
const [letter, line] = [9, 20];

/**
 * The path is relative to this script, not to the working directory, and is given without its
 * extension. The cast checks nothing: the module must export pictures().
 */
const { pictures } = (await import(`./${name}.ts`)) as { pictures(): Picture[] };
const drawn = await drawAll(pictures());
/**
 * A cell is as wide as the picture or its name, whichever is wider, at a rough 9 per letter:
 * img_attr1.png, 36 square, gets 13 * 9 + 10 = 127 by 66.
 */
const sizes = drawn.map(({ name, width, height }) => ({
  width: Math.max(width, name.length * letter) + gap,
  height: height + line + gap,
}));
/**
 * One picture wider than 1400 widens the page, so the widest cell fits. Places are read back by
 * index, in the order of sizes.
 */
const page = arrange(sizes, Math.max(1400, ...sizes.map(({ width }) => width)));
const overlays = drawn.map(({ data, width, height }, index): OverlayOptions => {
  const { x, y } = page.places[index]!;
  return { input: data, raw: { width, height, channels: 4 }, left: x, top: y };
});
const { width, height } = page;
const names = drawn.map(({ name, height }, index) => {
  const { x, y } = page.places[index]!;
  return `<text x="${x}" y="${y + height + line - 4}" font-family="${script}" font-size="16" fill="#ffffff">${name}</text>`;
});
const { data, ...size } = await render(drawing(width, height, names.join('')));
await sharp({ create: { width, height, channels: 4, background: '#6b5a48' } })
  .composite([...overlays, { input: data, raw: { ...size, channels: 4 } }])
  .toFile(file);
