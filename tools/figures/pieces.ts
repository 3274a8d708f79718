import type { Expression } from '../art/figure/face';
import type { Look } from '../art/figure/Look';
import { figureParts, head } from '../art/figure/parts';
import { blur, round } from '../art/paint';
import { drawing, render } from '../art/render';
import { packAtlas } from '../pack/atlas';
import type { SkeletonAtlas } from './SkeletonData';

/** A part of a figure's picture, drawn where it stands on the whole figure. */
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
}

/** Pixels of the picture for one of the figure's plane: figures are also shown larger than here. */
export const detail = 1.25;

/** Eyes and mouth; everything around them is as on the head that it is laid over. */
const mask = [-38, -243, 86, 58] as const;

const expressions: Expression[] = ['closed', 'hurt', 'shout'];

export function piecesOf(look: Look): Piece[] {
  const parts = figureParts(look).map(({ name, svg, box }) => ({ name, svg, box }));
  const faces = expressions.map((expression) => ({
    name: expression,
    svg: head(look, expression),
    box: mask,
  }));
  return [...parts, ...faces, ...lights(look)];
}

/** White, because each use gives them its colour. */
function lights({ weapon }: Look): Piece[] {
  return [
    {
      name: 'light',
      svg: `<circle r="30" fill="${round('#ffffff', '#ffffffaa 30%', '#ffffff00')}"/>`,
      box: [-30, -30, 60, 60],
    },
    {
      name: 'ring',
      svg:
        '<g fill="none" stroke="#ffffff" transform="scale(1 .36)">' +
        '<circle r="74" stroke-width="5"/><circle r="62" stroke-width="2"/>' +
        `<path d="M0-62L54 31H-54ZM0 62L54-31H-54Z" stroke-width="2.4"/><circle r="76" stroke-width="10" opacity=".35" filter="${blur(4)}"/></g>`,
      box: [-86, -34, 172, 68],
    },
    weapon === 'bow' ? arrow : trail,
  ];
}

const trail: Piece = {
  name: 'trail',
  svg: `<path d="M0-128A128 128 0 0 1 128 0A150 150 0 0 0 0-128Z" fill="#ffffff"/><path d="M30-124A128 128 0 0 1 127 14A140 140 0 0 0 30-124Z" fill="#ffffff" opacity=".5" filter="${blur(3)}"/>`,
  box: [-4, -134, 140, 152],
};

const arrow: Piece = {
  name: 'shot',
  svg:
    '<path d="M-46 0H40" stroke="#2b1712" stroke-width="6"/><path d="M-46 0H40" stroke="#c99a5a" stroke-width="3"/>' +
    '<path d="M36-7L56 0L36 7Z" fill="#d5dde2" stroke="#2b1712" stroke-width="2"/>' +
    '<path d="M-52-7L-36 0L-52 7H-60L-48 0L-60-7Z" fill="#f2e2bd" stroke="#2b1712" stroke-width="2"/>',
  box: [-64, -10, 124, 20],
};

export interface PackedPieces {
  atlas: SkeletonAtlas;
  png: Buffer;
  pieces: PackedPiece[];
}

export async function packPieces(id: string, pieces: Piece[]): Promise<PackedPieces> {
  const drawn = await Promise.all(
    pieces.map(async ({ name, svg, box }) => {
      const [width, height] = [box[2] * detail, box[3] * detail].map(Math.ceil);
      return { name, ...(await render(drawing(width!, height!, svg, [...box]))) };
    }),
  );
  const { data, png } = await packAtlas(`${id}.png`, '', drawn);
  return {
    atlas: {
      name: id,
      imagePath: data.image,
      SubTexture: data.frames.map(({ name, x, y, w, h }) => ({ name, x, y, width: w, height: h })),
    },
    png,
    pieces: data.frames.map(({ name, w, h, offsetX, offsetY }, index) => {
      const [left, top] = pieces[index]!.box;
      return {
        name,
        x: left + offsetX / detail,
        y: top + offsetY / detail,
        width: w / detail,
        height: h / detail,
      };
    }),
  };
}
