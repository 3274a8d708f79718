import type { AtlasData, AtlasFrame } from '#src/engine/load/AtlasData';
import { type Arrangement, arrange } from './arrange';
import { type PictureFile, pictureFile } from './pictureFile';

/** A picture as its bytes, four for each pixel, with colours not multiplied by their alpha. */
export interface Pixels {
  width: number;
  height: number;
  data: Buffer;
}

export interface NamedPixels extends Pixels {
  name: string;
}

/** The part of a picture inside its transparent borders. */
interface Cut {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Every graphics chip takes textures of this size. */
const largest = 2048;
/** Pixels around each picture that repeat its edge, so that nothing bleeds in when it is scaled. */
const rim = 1;
/** Borders stay when cutting them off would save less than this part of the picture. */
const worthCutting = 0.3;

/**
 * Puts pictures into one atlas picture, without their transparent borders. Its name gets the ending
 * of its form.
 */
export async function packAtlas(
  name: string,
  prefix: string,
  pictures: NamedPixels[],
): Promise<{ data: AtlasData; image: PictureFile }> {
  const cuts = pictures.map(cutBorders);
  const page = smallest(cuts);
  const pixels = Buffer.alloc(page.width * page.height * 4);
  const frames = pictures.map((picture, index): AtlasFrame => {
    const cut = cuts[index]!;
    const corner = page.places[index]!;
    const place = { x: corner.x + rim, y: corner.y + rim };
    copyInto(pixels, page.width, place, picture, cut);
    return {
      name: picture.name,
      x: place.x,
      y: place.y,
      w: cut.width,
      h: cut.height,
      sourceW: picture.width,
      sourceH: picture.height,
      offsetX: cut.x,
      offsetY: cut.y,
    };
  });
  const { width, height } = page;
  const image = await pictureFile(name, { width, height, data: pixels });
  return { data: { image: image.name, prefix, frames }, image };
}

/** The arrangement with the smallest area among a few widths. */
function smallest(cuts: Cut[]): Arrangement {
  const sizes = cuts.map(({ width, height }) => ({
    width: width + rim * 2,
    height: height + rim * 2,
  }));
  const widest = Math.max(...sizes.map((size) => size.width));
  const pages = [512, 768, 1024, 1536, largest]
    .filter((width) => width >= widest)
    .map((width) => arrange(sizes, width))
    .filter(({ height }) => height <= largest)
    .sort((a, b) => a.width * a.height - b.width * b.height);
  if (!pages[0]) throw new Error(`${cuts.length} pictures do not fit into one atlas`);
  return pages[0];
}

function cutBorders({ width, height, data }: Pixels): Cut {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  }
  if (right === 0) return { x: 0, y: 0, width: 1, height: 1 };
  const area = (right - left) * (bottom - top);
  // Stretched pictures and those with several looks are measured from their real corners.
  if (area > width * height * (1 - worthCutting)) return { x: 0, y: 0, width, height };
  return { x: left, y: top, width: right - left, height: bottom - top };
}

function copyInto(
  page: Buffer,
  pageWidth: number,
  place: { x: number; y: number },
  picture: Pixels,
  cut: Cut,
): void {
  for (let row = -rim; row < cut.height + rim; row++) {
    const inside = Math.min(cut.height - 1, Math.max(0, row));
    const from = ((cut.y + inside) * picture.width + cut.x) * 4;
    const last = from + (cut.width - 1) * 4;
    const to = ((place.y + row) * pageWidth + place.x) * 4;
    picture.data.copy(page, to, from, last + 4);
    picture.data.copy(page, to - 4, from, from + 4);
    picture.data.copy(page, to + cut.width * 4, last, last + 4);
  }
}
