import type { CastRow } from '../art/figure/looks';
import type { PartName } from '../art/figure/parts';
import type { Motion } from './Motion';
import { frameRate } from './movement';
import { detail, type PackedPiece, packPieces, piecesOf } from './pieces';
import { type Bone, bonesOf, sharesOf } from './rig';
import type { Display, MeshDisplay, SkeletonData, SlotData } from './SkeletonData';
import { animation } from './timelines';

/** Pieces that bend; the others move as a whole. */
const soft = ['cloak', 'hair', 'legFar', 'legNear', 'armFree', 'torso', 'armArmed'];

/** The two files of a figure: its skeleton with the atlas, and the picture. */
export async function skeletonFile(
  row: CastRow,
  id: string,
  motions: Record<string, Motion>,
): Promise<{ text: string; png: Buffer }> {
  const { atlas, png, pieces } = await packPieces(id, piecesOf(row));
  const bones = bonesOf(row);
  const slots = slotsOf(row, pieces);
  const skeleton: SkeletonData = {
    version: '5.5',
    compatibleVersion: '5.5',
    name: id,
    frameRate,
    armature: [
      {
        name: id,
        bone: bones.map(({ name, parent, x, y }) => {
          const holder = bones.find((bone) => bone.name === parent);
          const transform = { x: x - (holder?.x ?? 0), y: y - (holder?.y ?? 0) };
          if (!parent) return { name };
          return {
            name,
            parent,
            transform,
            ...(/^(shin|foot)/.test(name) && { inheritScale: false }),
          };
        }),
        slot: slots,
        skin: [{ slot: skin(row, bones, pieces) }],
        animation: Object.entries(motions).map(([name, motion]) =>
          animation(name, motion, bones, slots),
        ),
      },
    ],
  };
  return { text: JSON.stringify({ skeleton, atlas }), png };
}

const faceNames = ['closed', 'hurt', 'shout'];
const lightNames = ['ring', 'light', 'trail', 'shot'];

function slotsOf(row: CastRow, pieces: PackedPiece[]): SlotData[] {
  const has = (name: string) => pieces.some((piece) => piece.name === name);
  const light = (name: string): SlotData[] =>
    has(name)
      ? [
          {
            name,
            parent: name,
            ...(name !== 'shot' && { blendMode: 'add', color: colorOf(row.trim) }),
          },
        ]
      : [];
  const body = pieces
    .filter(({ name }) => !faceNames.includes(name) && !lightNames.includes(name))
    .flatMap(({ name }): SlotData[] => [
      { name, parent: name === 'head' || name === 'weapon' ? name : 'root' },
      ...(name === 'head' ? [{ name: 'face', parent: 'head', displayIndex: -1 }] : []),
    ]);
  return [...light('ring'), ...body, ...light('shot'), ...light('trail'), ...light('light')];
}

function colorOf(color: string) {
  const [rM, gM, bM] = [1, 3, 5].map((at) =>
    Math.round((Number.parseInt(color.slice(at, at + 2), 16) / 255) * 60 + 40),
  );
  return { aM: 0, rM, gM, bM };
}

function skin(row: CastRow, bones: Bone[], pieces: PackedPiece[]) {
  const rest = pieces.filter(({ name }) => !faceNames.includes(name));
  const faces = faceNames.map((name) => pieces.find((piece) => piece.name === name)!);
  const holder = (name: string) => bones.find((bone) => bone.name === name)!;
  return [
    { name: 'face', display: faces.map((piece) => image(piece, holder('head'))) },
    ...rest.map((piece) => ({
      name: piece.name,
      display: [
        soft.includes(piece.name)
          ? mesh(piece, row, bones)
          : image(piece, lightNames.includes(piece.name) ? { x: 0, y: 0 } : holder(piece.name)),
      ] as Display[],
    })),
  ];
}

function image(
  { name, x, y, width, height }: PackedPiece,
  holder: { x: number; y: number },
): Display {
  const scale = 1 / detail;
  return {
    name,
    transform: {
      x: x + width / 2 - holder.x,
      y: y + height / 2 - holder.y,
      scX: scale,
      scY: scale,
    },
  };
}

/** A net of triangles over the piece whose knots follow the bones. */
function mesh(piece: PackedPiece, row: CastRow, bones: Bone[]): MeshDisplay {
  const columns = piece.name.startsWith('leg') ? 1 : 4;
  const rows = 8;
  const knots = Array.from({ length: (columns + 1) * (rows + 1) }, (_, i) => ({
    u: (i % (columns + 1)) / columns,
    v: Math.floor(i / (columns + 1)) / rows,
  }));
  const points = knots.map(({ u, v }) => [piece.x + u * piece.width, piece.y + v * piece.height]);
  const used = new Set<number>();
  const weights = points.flatMap(([x, y]) => {
    const shares = sharesOf(piece.name as PartName, row, bones, x!, y!).filter(
      ([, share]) => share > 0.01,
    );
    const sum = shares.reduce((all, [, share]) => all + share, 0);
    return [
      shares.length,
      ...shares.flatMap(([name, share]) => {
        const index = bones.findIndex((bone) => bone.name === name);
        used.add(index);
        return [index, round(share / sum, 3)];
      }),
    ];
  });
  return {
    type: 'mesh',
    name: piece.name,
    vertices: points.flat().map((value) => round(value, 1)),
    uvs: knots.flatMap(({ u, v }) => [round(u, 3), round(v, 3)]),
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

function round(value: number, digits: number): number {
  return Number(value.toFixed(digits));
}
