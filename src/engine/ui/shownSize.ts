import type { Sprite } from '../display/Sprite';

/** The room that a node takes in its parent, its scale included. */
export function shownWidth(node: Sprite): number {
  return node.width * Math.abs(node.scaleX);
}

export function shownHeight(node: Sprite): number {
  return node.height * Math.abs(node.scaleY);
}

/** How far the point that a node's x places lies from the left edge of that room. */
export function pivotFromLeft(node: Sprite): number {
  const { width, pivotX, scaleX } = node;
  return scaleX < 0 ? (pivotX - width) * scaleX : pivotX * scaleX;
}

export function pivotFromTop(node: Sprite): number {
  const { height, pivotY, scaleY } = node;
  return scaleY < 0 ? (pivotY - height) * scaleY : pivotY * scaleY;
}
