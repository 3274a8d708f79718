import sharp, { type OverlayOptions } from 'sharp';
import type { Picture } from './Picture';
import { render } from './render';

/** Draws pictures side by side into one file, to look at them together. */
export async function sheet(pictures: Picture[], file: string, ground = '#5b4a3a', width = 1400) {
  const gap = 10;
  let x = gap;
  let y = gap;
  let line = 0;
  const composites: OverlayOptions[] = [];
  for (const { svg } of pictures) {
    const { width: w, height: h, data } = await render(svg);
    if (x + w + gap > width) {
      x = gap;
      y += line + gap;
      line = 0;
    }
    composites.push({ input: data, raw: { width: w, height: h, channels: 4 }, left: x, top: y });
    x += w + gap;
    line = Math.max(line, h);
  }
  const canvas = { width, height: y + line + gap, channels: 4 as const, background: ground };
  await sharp({ create: canvas }).composite(composites).png().toFile(file);
}
