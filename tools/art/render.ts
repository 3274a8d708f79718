/*
 * Turns SVG texts into RGBA pixels and keeps each result as a PNG at a path derived from the text.
 * A text whose file exists is read back through sharp; otherwise resvg draws it and the pixels are
 * stored before they are returned. Both ways give four channels with straight alpha.
 */
import { existsSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { NamedPixels, Pixels } from '../pack/atlas';
import { keep, keptPath } from '../pack/kept';
import { fontFiles } from './fonts';
import type { Picture } from './Picture';
import { definitionsFor } from './paint';

/** A whole SVG text from a recipe's shapes; `box` is the part of their plane that it shows. */
export function drawing(width: number, height: number, body: string, box = [0, 0, width, height]) {
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ` +
    `width="${width}" height="${height}" viewBox="${box.join(' ')}">` +
    `<defs>${definitionsFor(body)}</defs>${body}</svg>`
  );
}

export function drawAll(pictures: readonly Picture[]): Promise<NamedPixels[]> {
  return Promise.all(pictures.map(async ({ name, svg }) => ({ name, ...(await render(svg)) })));
}

/** The pixels of an SVG text; only one that has not been drawn before takes its time. */
export async function render(svg: string): Promise<Pixels> {
  const file = `${keptPath(svg)}.png`;
  if (existsSync(file)) return read(file);
  const { data, width, height } = await draw(svg);
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  keep(file, await image.png({ compressionLevel: 1 }).toBuffer());
  return { data, width, height };
}

async function read(file: string): Promise<Pixels> {
  const { data, info } = await sharp(file)
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}

async function draw(svg: string): Promise<Pixels> {
  // System fonts are off, so letters can come only from these files; a picture without text skips
  // loading them.
  const files = svg.includes('<text') ? await fontFiles() : [];
  const image = await renderAsync(svg, { font: { loadSystemFonts: false, fontFiles: files } });
  return { width: image.width, height: image.height, data: straightAlpha(image.pixels) };
}

function straightAlpha(data: Buffer): Buffer {
  for (let i = 0; i < data.length; i += 4) {
    // Colours arrive multiplied by alpha, and PNG wants them undivided. At 0 there is nothing to
    // divide by, and at 255 nothing changes.
    const alpha = data[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    // With alpha 128 a channel of 64 becomes 127.5, rounded to 128. The cap matters because a
    // Buffer wraps above 255 instead of clamping. The buffer is changed in place.
    for (let c = i; c < i + 3; c++) data[c] = Math.min(255, Math.round((data[c]! * 255) / alpha));
  }
  return data;
}
