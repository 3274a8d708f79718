import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { Pixels } from '../pack/atlas';
import { fontFiles } from './fonts';
import { definitionsFor } from './paint';

/** Every picture as it was drawn, by its SVG text. The folder can be emptied at any time. */
const cache = '.cache/pictures';

/** A whole SVG text from a recipe's shapes; `box` is the part of their plane that it shows. */
export function drawing(width: number, height: number, body: string, box = [0, 0, width, height]) {
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ` +
    `width="${width}" height="${height}" viewBox="${box.join(' ')}">` +
    `<defs>${definitionsFor(body)}</defs>${body}</svg>`
  );
}

/** The pixels of an SVG text; only one that has not been drawn before takes its time. */
export async function render(svg: string): Promise<Pixels> {
  const file = `${cache}/${createHash('sha1').update(svg).digest('hex')}.png`;
  if (existsSync(file)) return read(file);
  const pixels = await draw(svg);
  await keep(pixels, file);
  return pixels;
}

async function read(file: string): Promise<Pixels> {
  const { data, info } = await sharp(file)
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}

/** Under its name there is never half a file. */
async function keep({ data, width, height }: Pixels, file: string): Promise<void> {
  mkdirSync(cache, { recursive: true });
  const part = `${cache}/${randomUUID()}`;
  const raw = { width, height, channels: 4 as const };
  await sharp(data, { raw }).png({ compressionLevel: 1 }).toFile(part);
  renameSync(part, file);
}

async function draw(svg: string): Promise<Pixels> {
  const files = svg.includes('<text') ? await fontFiles() : [];
  const image = await renderAsync(svg, { font: { loadSystemFonts: false, fontFiles: files } });
  return { width: image.width, height: image.height, data: straightAlpha(image.pixels) };
}

function straightAlpha(data: Buffer): Buffer {
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) data[c] = Math.min(255, Math.round((data[c]! * 255) / alpha));
  }
  return data;
}
