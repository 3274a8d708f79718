import type { TextureSource } from 'pixi.js';
import { Picture } from './Picture';
import type { Sprite } from './Sprite';

/** The picture files that a displayed tree shows, hidden nodes and masks included. */
export function shownSources(node: Sprite, found = new Set<TextureSource>()): Set<TextureSource> {
  if (node instanceof Picture && node.texture) found.add(node.texture.source);
  if (node.mask) shownSources(node.mask, found);
  for (const child of node.children) shownSources(child, found);
  return found;
}
