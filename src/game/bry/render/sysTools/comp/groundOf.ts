import { type SceneNode, scenes, type View } from '#engine';
import type { ViewType } from './UIApe';

/** The address of the picture behind a whole screen. It comes by itself, not with the view's atlas. */
export function groundOf(uiClass: ViewType): string {
  const { sceneName } = uiClass.prototype as View;
  const picture = childOf(childOf(scenes.get(sceneName), 'imgAdptBg'), 'imgGround');
  return (picture?.props as { skin?: string } | undefined)?.skin ?? '';
}

function childOf(node: SceneNode | undefined, name: string): SceneNode | undefined {
  return (node?.children as Record<string, SceneNode> | undefined)?.[name];
}
