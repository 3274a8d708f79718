import type { Bone, Shares } from './Bone';
import type { PackedPiece } from './packPieces';
import type { ImageDisplay, MeshDisplay } from './SkeletonData';

/** A piece that moves as a whole with one bone. */
export function image(piece: PackedPiece, holder: { x: number; y: number }): ImageDisplay {
  const { name, x, y, width, height, scale } = piece;
  const transform = { x: x + width / 2 - holder.x, y: y + height / 2 - holder.y };
  return { name, transform: { ...transform, scX: scale, scY: scale } };
}

/** A piece that bends: a net of triangles whose knots follow the bones. */
export function net(
  piece: PackedPiece,
  columns: number,
  rows: number,
  bones: Bone[],
  sharesOf: (x: number, y: number) => Shares,
): MeshDisplay {
  const knots = Array.from({ length: (columns + 1) * (rows + 1) }, (_, i) => {
    const u = (i % (columns + 1)) / columns;
    const v = Math.floor(i / (columns + 1)) / rows;
    return { u, v, x: piece.x + u * piece.width, y: piece.y + v * piece.height };
  });
  const used = new Set<number>();
  const weights = knots.flatMap(({ x, y }) => {
    const shares = sharesOf(x, y).filter(([, share]) => share > 0.01);
    const sum = shares.reduce((all, [, share]) => all + share, 0);
    const numbers = shares.map(([name]) => bones.findIndex((bone) => bone.name === name));
    for (const number of numbers) used.add(number);
    return [
      shares.length,
      ...shares.flatMap(([, share], i) => [numbers[i]!, rounded(share / sum, 3)]),
    ];
  });
  return {
    type: 'mesh',
    name: piece.name,
    vertices: knots.flatMap(({ x, y }) => [rounded(x, 1), rounded(y, 1)]),
    uvs: knots.flatMap(({ u, v }) => [rounded(u, 3), rounded(v, 3)]),
    triangles: triangles(columns, rows),
    weights,
    slotPose: [1, 0, 0, 1, 0, 0],
    bonePose: [...used].flatMap((index) => [index, 1, 0, 0, 1, bones[index]!.x, bones[index]!.y]),
  };
}

function triangles(columns: number, rows: number): number[] {
  const corners: number[] = [];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const at = row * (columns + 1) + column;
      const below = at + columns + 1;
      corners.push(at, at + 1, below, at + 1, below + 1, below);
    }
  }
  return corners;
}

function rounded(value: number, digits: number): number {
  return Number(value.toFixed(digits));
}

/** From 0 to 1, with soft ends, while the value goes from one border to the other. */
export function smooth(from: number, to: number, value: number): number {
  const t = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return t * t * (3 - 2 * t);
}

/** Hands a point over from bone to bone, softly around the y of each but the first. */
export function along(
  bones: { name: string; y: number }[],
  value: number,
  softness: number,
): Shares {
  let left = 1;
  const shares: Shares = [];
  for (const { name, y } of bones.slice(1).reverse()) {
    const share = left * smooth(y - softness, y + softness, value);
    shares.push([name, share]);
    left -= share;
  }
  return [...shares, [bones[0]!.name, left]];
}
