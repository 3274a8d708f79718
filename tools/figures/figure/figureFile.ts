/*
 * Puts a figure together from its look and its motions. The pieces are packed first, since slots
 * and displays are made from the packed pieces; bones come from the look alone, and animations
 * need both bones and slots. Slots, bones and displays find each other by name. Everything is
 * built in the measure of the drawing and goes through `enlarge` together at the end.
 */
import type { Look } from '../../art/figure/Look';
import { image, net } from '../skeleton/displays';
import { enlarge } from '../skeleton/enlarge';
import { type PackedPiece, packPieces } from '../skeleton/packPieces';
import type { ColorShare, Display, SlotData } from '../skeleton/SkeletonData';
import { skeletonFile } from '../skeleton/skeletonFile';
import type { SkeletonFiles } from '../skeleton/writeSkeleton';
import { animation } from './animation';
import type { Motion } from './Motion';
import { expressions, isLight, piecesOf } from './pieces';
import { bonesOf, type FigureBone, sharesOf } from './rig';

/** The two files of a figure: its skeleton and its picture. */
export async function figureFile(
  id: string,
  look: Look,
  motions: Record<string, Motion>,
  detail: number,
  size = 1,
): Promise<SkeletonFiles> {
  const { atlas, image, pieces } = await packPieces(id, piecesOf(look), detail);
  const bones = bonesOf(look);
  const slots = slotsOf(look, pieces);
  const animations = Object.entries(motions).map(([name, motion]) =>
    animation(name, motion, bones, slots),
  );
  const displays = displaysOf(look, bones, pieces);
  const parts = enlarge({ bones, slots, displays, animations }, size);
  return { skeleton: skeletonFile(id, parts, atlas), image };
}

/** The ring lies under the figure, the other lights over it. */
function slotsOf(look: Look, pieces: PackedPiece[]): SlotData[] {
  const names = pieces.map((piece) => piece.name);
  const color = glowing(look.trim);
  const lights = names.filter(isLight).map((name): SlotData => {
    // The arrow of a bow is drawn in its own colours, so it gets neither tint nor added light,
    // only the alpha of 0 that hides it at first.
    const shines = name !== 'shot';
    return {
      name,
      parent: name,
      color: shines ? color : { aM: 0 },
      ...(shines && { blendMode: 'add' }),
    };
  });
  const body = names
    .filter((name) => !isLight(name) && !isExpression(name))
    .flatMap((name): SlotData[] => {
      // Head and weapon are stiff and ride on their own bones; the other pieces hang on the root
      // because `bending` spreads them over several bones.
      const slot = { name, parent: name === 'head' || name === 'weapon' ? name : 'root' };
      // The face comes right after the head to lie over it, and -1 shows no picture, the same
      // number as `open` in `faces`.
      return name === 'head' ? [slot, { name: 'face', parent: name, displayIndex: -1 }] : [slot];
    });
  const ring = lights.filter(({ name }) => name === 'ring');
  return [...ring, ...body, ...lights.filter(({ name }) => name !== 'ring')];
}

function isExpression(name: string): boolean {
  return expressions.some((expression) => expression === name);
}

/** A colour in the shares that tint a white light, pale enough to shine; unseen at first. */
function glowing(color: string): ColorShare {
  // Needs the form #rrggbb. For #ff8000 the shares are 100, 70 and 40, so even a dark channel
  // keeps 40.
  const [rM, gM, bM] = [1, 3, 5].map((at) => {
    const value = Number.parseInt(color.slice(at, at + 2), 16) / 255;
    return Math.round(40 + value * 60);
  });
  return { aM: 0, rM, gM, bM };
}

function displaysOf(look: Look, bones: FigureBone[], pieces: PackedPiece[]) {
  const displays: Record<string, Display[]> = { face: [] };
  for (const piece of pieces) {
    const { name } = piece;
    const holder = bones.find((bone) => bone.name === (isExpression(name) ? 'head' : name));
    // The place in this list is the number that `faces` gives, so the expressions must arrive in
    // that order.
    if (isExpression(name)) displays.face!.push(image(piece, holder!));
    else if (isLight(name)) displays[name] = [image(piece, { x: 0, y: 0 })];
    else if (name === 'head' || name === 'weapon') displays[name] = [image(piece, holder!)];
    else displays[name] = [bending(piece, look, bones)];
  }
  return displays;
}

function bending(piece: PackedPiece, look: Look, bones: FigureBone[]): Display {
  // The shares of a leg depend on the height alone, so one column is enough; those of arms and
  // torso change across the piece too.
  const columns = piece.name.startsWith('leg') ? 1 : 4;
  return net(piece, columns, 8, bones, (x, y) => sharesOf(piece.name, look, bones, x, y));
}
