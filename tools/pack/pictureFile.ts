import { existsSync, readFileSync } from 'node:fs';
import sharp from 'sharp';
import type { Pixels } from './atlas';
import { differenceOf } from './difference';
import { keep, keptPath } from './kept';

/** A picture as players load it. */
export interface PictureFile {
  name: string;
  data: Buffer;
}

/** Tones as far apart as this look alike, in large soft glows too. */
const unseen = 7;

const settings = {
  unseen,
  jpg: { quality: 88 },
  png: { compressionLevel: 9 },
  palette: { compressionLevel: 9, palette: true },
  /** For many colours: thin red lines stay sharp, and the alpha stays as it is. */
  webp: { quality: 90, smartSubsample: true },
} as const;

/**
 * The smallest file in which a picture looks as it was drawn. A name without an ending gets that of
 * the form; it must then be told by a file beside it.
 */
export async function pictureFile(name: string, pixels: Pixels): Promise<PictureFile> {
  const [, ending = 'any'] = /\.(\w+)$/.exec(name) ?? [];
  const { width, height } = pixels;
  const file = keptPath(JSON.stringify([settings, ending, width, height]), pixels.data);
  if (!existsSync(file)) keep(file, await encode(pixels, ending));
  const data = readFileSync(file);
  if (ending !== 'any') return { name, data };
  const isWebp = data.toString('latin1', 0, 4) === 'RIFF';
  return { name: `${name}.${isWebp ? 'webp' : 'png'}`, data };
}

async function encode({ data, width, height }: Pixels, ending: string): Promise<Buffer> {
  const image = () => sharp(data, { raw: { width, height, channels: 4 } });
  if (ending === 'jpg') return image().flatten().jpeg(settings.jpg).toBuffer();
  const small = await image().png(settings.palette).toBuffer();
  const look = await sharp(small).ensureAlpha().raw().toBuffer();
  if (differenceOf(data, look, width, height) <= unseen) return small;
  return ending === 'png'
    ? image().png(settings.png).toBuffer()
    : image().webp(settings.webp).toBuffer();
}
