import type { TextureSource } from 'pixi.js';
import { Skeleton } from '../skeleton/Skeleton';
import { Picture } from './Picture';
import type { Sprite } from './Sprite';

/** The picture files that a displayed tree shows, hidden nodes, figures and masks included. */
export function shownSources(node: Sprite, found = new Set<TextureSource>()): Set<TextureSource> {
  if (node instanceof Picture && node.texture) found.add(node.texture.source);
  if (node instanceof Skeleton && node.template?.source) found.add(node.template.source);
  if (node.mask) shownSources(node.mask, found);
  for (const child of node.children) shownSources(child, found);
  return found;
}
