import { isOpaque } from '../load/images';
import type { Picture } from './Picture';
import type { Sprite } from './Sprite';
import type { Stage } from './Stage';

/** Edges may miss those of the stage by rounding. */
const tolerance = 0.5;

/** Pictures that fill the whole stage, such as the ground of a screen: what lies below them is not drawn. */
export class Grounds {
  /** Those that could, on the stage or left lately. */
  private readonly pictures = new Set<Picture>();
  private covered = new Set<Sprite>();

  /** For a picture that has come, or has been put on the stage. */
  check(picture: Picture): void {
    const { stage, texture } = picture;
    if (stage && texture && isOpaque(texture.source)) this.pictures.add(picture);
  }

  /** Runs before each drawing, because anything above such a picture may move or hide it. */
  hideCovered(stage: Stage): void {
    const covered = new Set<Sprite>();
    for (const picture of this.pictures) {
      if (!picture.stage) this.pictures.delete(picture);
      else if (fills(picture, stage)) addBelow(picture, covered);
    }
    for (const node of this.covered) if (!covered.has(node)) node.covered = false;
    for (const node of covered) node.covered = true;
    this.covered = covered;
  }
}

function fills(picture: Picture, { width, height }: Stage): boolean {
  if (!picture.texture || !isOpaque(picture.texture.source)) return false;
  for (let node: Sprite | null = picture; node; node = node.parent) {
    if (!node.visible || !node.isPlain) return false;
  }
  const corners = [0, width].flatMap((x) => [0, height].map((y) => picture.fromStage(x, y)));
  return corners.every(
    ({ x, y }) =>
      x >= -tolerance &&
      y >= -tolerance &&
      x <= picture.width + tolerance &&
      y <= picture.height + tolerance,
  );
}

function addBelow(picture: Sprite, covered: Set<Sprite>): void {
  for (let node = picture; node.parent; node = node.parent) {
    for (const lower of node.parent.drawOrder) {
      if (lower === node) break;
      covered.add(lower);
    }
  }
}

export const grounds = new Grounds();
