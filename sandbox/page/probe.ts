import { combatTimer, frameLoop, Picture, type Point, type Sprite, stage, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { heldTime } from './heldTime';
import type { windowProbe } from './windowProbe';

declare global {
  /**
   * What tests and tools ask the running client. Only the local server's pages have it; what has
   * to do with windows comes with the features.
   */
  var probe: typeof members & typeof windowProbe;
}

/** Controls are found as a player does: the topmost one that can be seen. */
function find(node: Sprite, key: 'name' | 'text', value: string): Sprite | null {
  if (!node.visible) return null;
  for (const child of [...node.children].reverse()) {
    const found = find(child, key, value);
    if (found) return found;
  }
  return (node as Sprite & { text?: string })[key] === value ? node : null;
}

/** Where a point of a control is in the page. */
export function inPage(node: Sprite, x: number, y: number): Point | null {
  if (!node.stage?.screen) return null;
  const { scale } = stage.screen!;
  const at = node.toStage(x, y);
  return { x: at.x * scale, y: at.y * scale };
}

const members = {
  stage,
  timer,
  combatTimer,
  frameLoop,
  heldTime,
  /** The town takes no taps until the player has been there for a moment. */
  inGame: () => BRYRender.loginOK && BRYRender.myMain.input !== 'off',

  middleOf(key: 'name' | 'text', value: string): Point | null {
    const control = find(stage, key, value);
    return control && inPage(control, control.width / 2, control.height / 2);
  },

  /** Whether the picture of that name has come. */
  isDrawn(name: string): boolean {
    const picture = find(stage, 'name', name);
    return picture instanceof Picture && picture.texture !== null;
  },
};

globalThis.probe = members as typeof probe;
