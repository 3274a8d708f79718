// Draws one atlas or folder side by side into a file, to look at them together:
// node --import tsx tools/art/sheet.ts atlases/baseUI sheet.png
import sharp, { type OverlayOptions } from 'sharp';
import { arrange } from '../pack/arrange';
import type { Picture } from './Picture';
import { render } from './render';

const [name, file] = process.argv.slice(2);
if (!name || !file) throw new Error('Usage: sheet.ts <atlas or folder> <file>');

const gap = 10;
const { pictures } = (await import(`./${name}.ts`)) as { pictures(): Picture[] };
const drawn = await Promise.all(pictures().map(({ svg }) => render(svg)));
const sizes = drawn.map(({ width, height }) => ({ width: width + gap, height: height + gap }));
const page = arrange(sizes, Math.max(1400, ...sizes.map(({ width }) => width)));
const overlays = drawn.map(({ data, width, height }, index): OverlayOptions => {
  const { x, y } = page.places[index]!;
  return { input: data, raw: { width, height, channels: 4 }, left: x, top: y };
});
const { width, height } = page;
await sharp({ create: { width, height, channels: 4, background: '#6b5a48' } })
  .composite(overlays)
  .toFile(file);
