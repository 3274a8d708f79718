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

/**
 * Everything inside a node that has a name, at any depth; of equal names the first one. The class
 * of a cell uses it, because layouts import the class and not the other way round.
 */
export function controlsIn<T>(node: Sprite): T {
  const found: Record<string, Sprite> = {};
  collectNamed(node, found);
  return found as T;
}

function collectNamed(node: Sprite, found: Record<string, Sprite>): void {
  for (const child of node.children) {
    if (child.name !== '') found[child.name] ??= child;
    collectNamed(child, found);
  }
}

function collect(node: Sprite, children: SceneNodes, found: Record<string, Sprite>): void {
  for (const [name, layout] of Object.entries(children ?? {})) {
    const child = node.childByName(name);
    if (!child) continue;
    found[name] ??= child;
    if (layout.children) collect(child, layout.children as SceneNodes, found);
  }
}
