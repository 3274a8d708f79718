import type { Sprite } from '../display/Sprite';
import type { Controls, SceneNode, SceneNodes } from './SceneNode';

/**
 * The named controls inside a cell or a prefab, typed by the description that it was made from:
 * `const { icon, labName } = parts(cell, BagCell)`.
 */
export function parts<C>(node: Sprite, layout: SceneNode<unknown, C>): Controls<C> {
  const found: Record<string, Sprite> = {};
  collect(node, layout.children as SceneNodes, found);
  return found as Controls<C>;
}

function collect(node: Sprite, children: SceneNodes, found: Record<string, Sprite>): void {
  for (const [name, layout] of Object.entries(children ?? {})) {
    const child = node.childByName(name);
    if (!child) continue;
    found[name] ??= child;
    if (layout.children) collect(child, layout.children as SceneNodes, found);
  }
}
