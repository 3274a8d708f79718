import {
  combatTimer,
  frameLoop,
  hitAt,
  List,
  loader,
  Picture,
  type Point,
  type Sprite,
  stage,
  timer,
} from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { heldTime } from './heldTime';
import { settled } from './settled';
import { isCovered, isCutOff, readableTexts, sameText, shownNames } from './shown';
import type { windowProbe } from './windowProbe';

declare global {
  /**
   * What tests and tools ask the running client. Only the local server's pages have it; what has
   * to do with windows comes with the features.
   */
  var probe: typeof members & typeof windowProbe;
  /** Set by tools in whose page nothing needs drawing. */
  var isUnseen: boolean | undefined;
}

type Key = 'name' | 'text';

/** Controls are found as a player does: the topmost one that can be seen, or could if a list were scrolled. */
function find(key: Key, value: string): Sprite | null {
  const found = [...named(stage, key, value)];
  return found.find((one) => !isOutOfSight(one)) ?? found[0] ?? null;
}

/** The topmost one first. */
function* named(node: Sprite, key: Key, value: string): Generator<Sprite> {
  if (!node.visible) return;
  for (const child of [...node.children].reverse()) yield* named(child, key, value);
  const own = (node as Sprite & { text?: unknown })[key];
  if (own === value || (key === 'text' && sameText(own, value))) yield node;
}

function isOutOfSight(control: Sprite): boolean {
  const { x, y } = control.toStage(control.width / 2, control.height / 2);
  return isCutOff(control, x, y);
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
  loader,
  /** The town takes no taps until the player has been there for a moment. */
  inGame: () => BRYRender.loginOK && BRYRender.myMain.input !== 'off',

  middleOf(key: Key, value: string): Point | null {
    const control = find(key, value);
    return control && inPage(control, control.width / 2, control.height / 2);
  },

  /** Whether a tap at a place of the page would come before the player can have looked. */
  isHasty(x: number, y: number): boolean {
    const { scale } = stage.screen!;
    return stage.pointer.isHasty(x / scale, y / scale);
  },

  /** Whether a list has no row yet at a place of the page. */
  isEmptyAt(name: string, x: number, y: number): boolean {
    const list = find('name', name);
    const { scale } = stage.screen!;
    const { chain } = hitAt(stage, x / scale, y / scale);
    return list instanceof List && !list.cells.some((cell) => chain.includes(cell));
  },

  /** Whether a picture of that name has come. */
  isDrawn(name: string): boolean {
    const pictures = [...named(stage, 'name', name)];
    return pictures.some((picture) => picture instanceof Picture && picture.texture !== null);
  },

  /** Whether another window lies over the middle of a control. */
  isCovered(key: Key, value: string): boolean {
    const control = find(key, value)!;
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    return isCovered(control, x, y);
  },

  /** Whether a list would have to be scrolled to show a control. */
  isCutOff: (key: Key, value: string): boolean => isOutOfSight(find(key, value)!),

  readableTexts,
  shownNames,
  settled,
};

globalThis.probe = members as typeof probe;
if (globalThis.isUnseen) stage.rendering = false;
