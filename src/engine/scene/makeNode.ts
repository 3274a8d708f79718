import { classes } from '../core/ClassRegistry';
import { create } from '../core/create';
import { reportError } from '../core/errors';
import { Box } from '../display/Box';
import type { Sprite } from '../display/Sprite';
import type { ControlOf, SceneNode, SceneNodes } from './SceneNode';
import { scenes } from './Scenes';
import type { Script } from './Script';

/** Hears of every named control as soon as it exists, containers before their children. */
type Found = (name: string, control: Sprite) => void;

/** Makes the control of a description, or of the layout of that name, with all that it holds. */
export function makeNode<N extends SceneNode>(layout: N): ControlOf<N>;
export function makeNode(name: string): Sprite;
export function makeNode(layout: SceneNode | string): Sprite {
  const data = typeof layout === 'string' ? scenes.get(layout) : layout;
  const node = newControl(data?.type ?? 'Box');
  if (typeof layout === 'string') node.name = layout;
  if (data) fillNode(node, data);
  return node;
}

/** Gives a new node its properties, children and components, in this order. */
export function fillNode(node: Sprite, layout: SceneNode, found?: Found): void {
  node.building = true;
  Object.assign(node, layout.props);
  for (const [name, child] of Object.entries((layout.children ?? {}) as SceneNodes)) {
    const control = newControl(child.type);
    control.name = name;
    found?.(name, control);
    fillNode(control, child, found);
    node.addChild(control);
  }
  for (const { type, props } of layout.scripts ?? []) {
    const Type = classes.get(type) as (new () => Script) | undefined;
    if (Type) Object.assign(new Type(), props).attach(node);
    else reportError(new Error(`No script component "${type}"`));
  }
  node.building = false;
  node.built();
}

/** A box stands in for a class that nobody has registered. */
function newControl(type: string): Sprite {
  const Type = classes.get(type) as (new () => Sprite) | undefined;
  if (!Type) reportError(new Error(`No class "${type}" for a layout`));
  return create(Type ?? Box);
}
