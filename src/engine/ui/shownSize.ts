import type { Sprite } from '../display/Sprite';

/** The room that a node takes in its parent, its scale included. */
export function shownWidth(node: Sprite): number {
  return node.width * Math.abs(node.scaleX);
}

export function shownHeight(node: Sprite): number {
  return node.height * Math.abs(node.scaleY);
}
