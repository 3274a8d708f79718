import { drawing, render } from '../../art/render';
import { packAtlas } from '../../pack/atlas';
import type { PictureFile } from '../../pack/pictureFile';
import type { SkeletonAtlas } from './SkeletonData';

/** A part of a skeleton's picture, drawn where it stands in the whole. */
export interface Piece {
  name: string;
  svg: string;
  /** Left, top, width and height that hold the whole drawing. */
  box: readonly [number, number, number, number];
}

/** A piece as it lies in the atlas: its box without the transparent borders. */
export interface PackedPiece {
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
  /** Length in the skeleton of one pixel of the picture. */
  scale: number;
}

export interface PackedPieces {
  atlas: SkeletonAtlas;
  image: PictureFile;
  pieces: PackedPiece[];
}

/** Draws the pieces into one picture, with `detail` pixels for a length of 1. */
export async function packPieces(
  id: string,
  pieces: Piece[],
  detail: number,
): Promise<PackedPieces> {
  const drawn = await Promise.all(
    pieces.map(async ({ name, svg, box }) => {
      const [width, height] = [Math.ceil(box[2] * detail), Math.ceil(box[3] * detail)];
      return { name, ...(await render(drawing(width, height, svg, [...box]))) };
    }),
  );
  const { data, image } = await packAtlas(id, '', drawn);
  const scale = 1 / detail;
  return {
    atlas: {
      name: id,
      imagePath: data.image,
      SubTexture: data.frames.map(({ name, x, y, w, h }) => ({ name, x, y, width: w, height: h })),
    },
    image,
    pieces: data.frames.map(({ name, w, h, offsetX, offsetY }, index) => {
      const [left, top] = pieces[index]!.box;
      const [x, y] = [left + offsetX * scale, top + offsetY * scale];
      return { name, x, y, width: w * scale, height: h * scale, scale };
    }),
  };
}
